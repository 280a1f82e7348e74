using Tidemark.Game.Edition;
using Task = System.Threading.Tasks.Task;

namespace Tidemark.Game;

/// <summary>Asks whether to leave the game. Everything is saved before it is seen, or it says that this went wrong.</summary>
public sealed class ExitGameScreen : SystemScreen<ExitGameScreen, ExitGameScreen.Input>
{
    [Authored] private LocalizedTextModule _note = null!;
    [Authored] private LoomButton _sureBtn = null!;
    [Authored] private LoomButton _cancleBtn = null!;

    private Task _upload = Task.CompletedTask;

    public sealed record Input;

    protected override bool PausesGame => true;

    /// <summary>The key that opens this dialog closes it too, but not while impatient fingers still press it to open it.</summary>
    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args)
    {
        if (Interactable)
            base.OnBackButtonPressed(args);
    }

    protected override void OnLoaded(Input parameters)
    {
        GameDataManager.Instance.SaveAll();
        StorageService.Instance.SaveAll();
        // The save is on its way while the player reads.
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
        await _upload;
        MyGameTimeManager.Instance?.OnSelfTime();
        World.Platform.Window.Quit();
        Close(null);
    }
}
