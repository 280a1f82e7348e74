namespace Tidemark.Game;

/// <summary>Logs when its object is switched off, to find the code that does it.</summary>
public sealed class DisablingDetector : Component
{
    protected override void OnDisabled() => Log.Info($"Disabled {Name}");
}
