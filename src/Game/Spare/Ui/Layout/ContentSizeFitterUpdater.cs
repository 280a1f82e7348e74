namespace Tidemark.Game;

/// <summary>Lets a layout measure its widgets once more, a tick after they have come.</summary>
public sealed class ContentSizeFitterUpdater : Component
{
    [Authored(IsMain = true)] private LayoutGroup _fitter = null!;

    protected override void OnStarted()
    {
        _fitter.Enabled = false;
        this.DelayedFrames(() => _fitter.Enabled = true, 1);
    }
}
