namespace Tidemark.Game.Edition;

/// <summary>A button that cannot be pressed by accident: it clicks only after many quick taps.</summary>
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
