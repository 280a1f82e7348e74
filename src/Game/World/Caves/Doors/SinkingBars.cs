using System.Numerics;

namespace Tidemark.Game;

/// <summary>Bars before the way out of a cave, which sink when the boss's chest is opened.</summary>
public sealed class SinkingBars : Component
{
    private const float Time = 1;                   // seconds

    [Authored(IsMain = true)] private BossChestResourceAction _chest = null!;
    [Authored] private Transform _bars = null!;
    [Authored] private float _depth = 3.2f;         // metres

    protected override void OnEnabled() => _chest.Opened += Sink;
    protected override void OnDisabled() => _chest.Opened -= Sink;

    private void Sink()
    {
        _chest.Opened -= Sink;
        FeedbacksLibrary.Instance?.DoorOpen.Play();
        _bars.LocalMoveTo(_bars.LocalPosition - _depth * Vector3.UnitY, Time).SetEase(Ease.InOutQuad);
    }
}
