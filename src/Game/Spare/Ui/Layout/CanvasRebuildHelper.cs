namespace Tidemark.Game;

/// <summary>Lays its branch out at once, a tick after it has come.</summary>
public sealed class CanvasRebuildHelper : Component, INeedsBox
{
    protected override void OnEnabled() => this.DelayedFrames(() => World.Ui.Layout(GetComponent<Box>()!), 1);
}
