namespace Tidemark.Game;

/// <summary>A ring that empties, or fills, while the time runs.</summary>
public sealed class TimerRing : BaseIconTimer
{
    [Authored] private Image _ring = null!;
    [Authored] private bool _invert;

    protected override void UpdateTime(float left) => _ring.Amount = _invert ? 1 - left / Time : left / Time;
}
