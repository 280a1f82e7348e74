namespace Tidemark.Game;

/// <summary>Turns a wheel as long as somebody stands here.</summary>
public sealed class TestWheel : ResourceCollectorTrigger
{
    [Authored(IsMain = true)] private Rotator3D _wheel = null!;

    protected override void OnBeginInteraction(ResourceCollector target) => _wheel.StartRotation();
    protected override void OnEndInteraction(ResourceCollector target) => _wheel.StopRotation(resetToDefault: true);
}
