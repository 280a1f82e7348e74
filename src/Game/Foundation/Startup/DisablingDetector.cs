namespace Tidemark.Game;

/// <summary>Tells the log when its object goes off, to find out who did it.</summary>
public sealed class DisablingDetector : Component
{
    protected override void OnDisabled() => Log.Info($"Disabled {Name}");
}
