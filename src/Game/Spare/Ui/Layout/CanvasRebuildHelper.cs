namespace Tidemark.Game;

/// <summary>Lays out its object anew after it was switched on.</summary>
public sealed class CanvasRebuildHelper : Component, INeedsBox
{
    protected override void OnEnabled() => this.DelayedFrames(() => World.Ui.Layout(GetComponent<Box>()!), 1);
}
