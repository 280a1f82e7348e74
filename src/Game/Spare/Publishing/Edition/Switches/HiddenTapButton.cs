namespace Tidemark.Game.Edition;

/// <summary>A button that needs many quick taps, so that nobody presses it by accident.</summary>
public abstract class HiddenTapButton : Button
{
    private readonly QuickTaps _taps = new();

    protected abstract int Taps { get; }
    protected abstract float Pause { get; }

    protected abstract void OpenDialog();

    protected override void Click()
    {
        if (!_taps.Count(Taps, Pause))
            return;
        base.Click();
        OpenDialog();
    }
}
