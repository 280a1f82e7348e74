namespace Tidemark.Game.Tests;

/// <summary>A screen that takes its time to close, like most screens that belong to a place.</summary>
public sealed class PierScreen : UIScreen<PierScreen>, IGameplayScreen
{
    public const float LeaveTime = 0.3f;

    public void Close() => Close(null);

    protected override void Close(object? result)
    {
        SetInputActive(false);
        World.Tweens.Sequence().AppendInterval(LeaveTime).AppendCallback(() => base.Close(result)).SetTarget(this);
    }
}
