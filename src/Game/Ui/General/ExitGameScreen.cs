namespace Tidemark.Game;

/// <summary>Asks whether to leave the game.</summary>
public sealed class ExitGameScreen : PopupScreen<ExitGameScreen, ExitGameScreen.Input, object>
{
    [Authored] private LoomButton _sureBtn = null!;
    [Authored] private LoomButton _cancleBtn = null!;

    public sealed record Input;

    protected override bool PausesGame => true;

    protected override void OnLoaded(Input parameters)
    {
        _sureBtn.OnClick += World.Platform.Window.Quit;
        _cancleBtn.OnClick += () => Close(null);
        base.OnLoaded(parameters);
    }

    protected override void OnDisabled()
    {
        GameHudManager.showExit = false;
        base.OnDisabled();
    }
}
