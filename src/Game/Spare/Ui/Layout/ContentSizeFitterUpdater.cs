namespace Tidemark.Game;

/// <summary>Lets a layout measure its widgets once more after the start.</summary>
public sealed class ContentSizeFitterUpdater : Component
{
    [Authored(IsMain = true)] private LayoutGroup _fitter = null!;

    protected override void OnStarted()
    {
        _fitter.Enabled = false;
        this.DelayedFrames(() => _fitter.Enabled = true, 1);
    }
}
