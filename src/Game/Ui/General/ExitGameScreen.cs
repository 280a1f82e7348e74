using Tidemark.Game.Edition;
using Task = System.Threading.Tasks.Task;

namespace Tidemark.Game;

/// <summary>Asks whether to leave the game. Everything is saved first.</summary>
public sealed class ExitGameScreen : SystemScreen<ExitGameScreen, ExitGameScreen.Input>
{
    [Authored] private LocalizedTextModule _note = null!;
    [Authored] private LoomButton _sureBtn = null!;
    [Authored] private LoomButton _cancleBtn = null!;

    private Task _upload = Task.CompletedTask;

    public sealed record Input;

    protected override bool PausesGame => true;

    /// <summary>Escape does not close the dialog while it is still opening: an impatient player presses more than once to open it.</summary>
    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args)
    {
        if (Interactable)
            base.OnBackButtonPressed(args);
    }

    protected override void OnLoaded(Input parameters)
    {
        GameDataManager.Instance.SaveAll();
        StorageService.Instance.SaveAll();
        // The upload runs while the player reads.
        _upload = CloudSaves.Current.UploadLastAsync(AppCancellationTokenSource.GlobalToken);
        if (StorageService.Instance.IsFailing)
            _note.Key = "exit_not_saved_key";
        _sureBtn.OnClick += Leave;
        _cancleBtn.OnClick += () => Close(null);
        base.OnLoaded(parameters);
    }

    protected override void OnDisabled()
    {
        GameHudManager.showExit = false;
        base.OnDisabled();
    }

    private async void Leave()
    {
        // Without this, a player who cancels now would play on, and the game would end a moment later.
        SetInputActive(false);
        await _upload;
        MyGameTimeManager.Instance?.OnSelfTime();
        World.Platform.Window.Quit();
        Close(null);
    }
}
