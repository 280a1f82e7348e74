namespace Tidemark.Game;

/// <summary>The present level as a board of small pieces.</summary>
public sealed class MapScreen : UIScreen<MapScreen>
{
    [Authored] private Button _closeButton = null!;
    [Authored] private Button? _touchBlocker;           // lies around the panel

    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args)
    {
        if (Edition.GameCtrl.ShowBackCloseView)
            Close(null);
    }

    protected override void OnLoaded(object? parameters)
    {
        _closeButton.Clicked += () => Close(null);
        _touchBlocker?.Clicked += () => Close(null);
        StartRoutine(HoldFoes());
        base.OnLoaded(parameters);
    }
}
