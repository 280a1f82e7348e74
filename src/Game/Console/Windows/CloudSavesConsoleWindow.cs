using Tidemark.Game.Cloud;

namespace Tidemark.Game;

/// <summary>Shows whether the game server can be reached. Buttons upload the player's save, or look for a newer one on the server.</summary>
public sealed class CloudSavesConsoleWindow : CustomConsoleWindow, IConsoleOpeningHandler, IConsoleClosedHandler
{
    private const int LongestId = 20;                   // letters
    private const float RefreshTime = 1;                // seconds
    private const string TakenKey = "ConsoleTookCloudSave";

    private readonly Action _closeConsole;
    private readonly ConsoleText _statusText;
    private readonly ConsoleText _userIdText;
    private readonly List<ConsoleButton> _buttons;
    private bool _lockedView;
    private Routine? _updateViewRoutine;

    /// <param name="closeConsole">Closes the console, which would cover the screen where the player chooses a save.</param>
    public CloudSavesConsoleWindow(Action closeConsole)
    {
        _closeConsole = closeConsole;
        Caption = "Cloud Save";
        _statusText = this.AddLabelProperty("Status", "N/A");
        var user = this.AddPropertyLayout("Nakama User ID");
        _userIdText = user.AddText("N/A").SetFlexibleWidth(1);
        var copy = user.AddButton("Copy").SetFixedWidth(100).AddClickHandler(static _ => ConsoleUtils.Clipboard = Server.UserId ?? "");
        var row = this.AddHorizontalLayout();
        _buttons =
        [
            copy,
            row.AddButton("Check cloud save").SetFlexibleWidth(1).AddClickHandler(_ => Ask(CheckAsync)),
            row.AddButton("Upload save").SetFlexibleWidth(1).AddClickHandler(_ => Ask(CloudSavesHelper.UploadSaveAsync)),
        ];
        if (World.Current.Preferences.Has(TakenKey))
            ConsoleUtils.StartRoutine(TellOfTakenSave());
    }

    private static NakamaService Server => NakamaService.Instance;

    public void OnConsoleOpening()
    {
        UpdateView();
        _updateViewRoutine = ConsoleUtils.StartRoutine(UpdateUntilReady());
    }

    public void OnConsoleClosed() => _updateViewRoutine?.Stop();

    private static void Tell(CheckCloudSaveResult result) => AlertsService.Instance.ShowMessage(Describe(result), duration: -1);

    private static string Describe(CheckCloudSaveResult result) => result switch
    {
        CheckCloudSaveResult.None => "Service disabled or doesn't work as expected.",
        CheckCloudSaveResult.AsIs => "Local save is newer or equal to cloud save.",
        CheckCloudSaveResult.UsedLocalSave => "You've decided to keep local save.",
        CheckCloudSaveResult.UsedCloudSave => "You've decided to overwrite local save with a cloud save.",
        _ => $"CheckCloudSave result = '{result}'",
    };

    private IEnumerator<Wait> UpdateUntilReady()
    {
        while (!Server.SessionReady)
        {
            yield return Wait.UnscaledSeconds(RefreshTime);
            UpdateView();
        }
    }

    private void UpdateView()
    {
        var server = Server;
        foreach (var button in _buttons)
            button.Interactable = server.SessionReady && !_lockedView;
        _statusText.Text = server switch
        {
            _ when !GameSettings.Instance.CloudSaveSettings.IsEnabled => "Disabled by config",
            { IsEnabled: false } => "Service is disabled",
            { HasSession: false } => "No session",
            { SessionReady: true } => "Ready",
            _ => "Session not ready",
        };
        _userIdText.Text = server switch
        {
            { HasSession: false } => "Not authenticated",
            { SessionReady: false } => "Waiting for auth",
            { UserId: null or "" } => "Waiting for user data",
            { UserId: { Length: > LongestId } id } => id[..LongestId] + "...",
            { UserId: var id } => id,
        };
    }

    private async Task CheckAsync(CancellationToken token)
    {
        _closeConsole();
        var result = await CloudSavesHelper.CheckCloudSaveAsync(token);
        if (result == CheckCloudSaveResult.UsedCloudSave)
            World.Current.Preferences.Set(TakenKey, 1);
        else
            Tell(result);
    }

    /// <summary>Tells after the restart that the player has chosen the cloud save.</summary>
    private static IEnumerator<Wait> TellOfTakenSave()
    {
        World.Current.Preferences.Delete(TakenKey);
        yield return Wait.Until(static () => GameStart.IsOver);
        Tell(CheckCloudSaveResult.UsedCloudSave);
    }

    /// <summary>Sends a request. The buttons are disabled until its answer is there.</summary>
    private async void Ask(Func<CancellationToken, Task> ask)
    {
        _lockedView = true;
        UpdateView();
        try
        {
            await ask(AppCancellationTokenSource.GlobalToken);
        }
        catch (Exception error)
        {
            Log.Error($"The game server did not do what the console asked for: {error.Message}", error);
        }
        _lockedView = false;
        UpdateView();
    }
}
