using Tidemark.Game.Cloud;

namespace Tidemark.Game;

/// <summary>Keeps the save on the game server too. All of it may be called at any time; without a server nothing happens.</summary>
public static class CloudSavesHelper
{
    private static CancellationToken Token => AppCancellationTokenSource.GlobalToken;

    /// <summary>Says which server, and how the player is known there.</summary>
    public static void Configure(NakamaServiceConfig config)
    {
        config.ServerUrl = GameServerSettings.Current.Address ?? "";
        config.ServerKey = GameServerSettings.Current.Key ?? "";
        config.PurgeAfterSave = true;
        config.GameSavesPurgeSelector = NakamaServicePurgeSelectors.CreateCountLimiter(1);
        config.Authenticators.Add(new EngineSocialAuthenticator());
        config.Loggers.Add(new EngineLogger(Cloud.LogLevel.Information));
        config.Loggers.Add(new ZephkitNakamaLogger(Cloud.LogLevel.Information));
        NakamaService.Instance.UserAuthenticated += _ => CloudReport.LogUserAuthenticated();
    }

    /// <summary>The last step of the start-up before the level.</summary>
    public static Task RunAsync(CancellationToken token) => CloudSaves.Current.RunAsync(token);

    /// <summary>Signs the player in. His cloud save is looked at afterwards.</summary>
    /// <param name="callback">Hears whether that went well.</param>
    public static async void EnableCloudSaves(Action<bool> callback) => callback(await EnableCloudSavesAsync(Token));

    public static Task<bool> EnableCloudSavesAsync(CancellationToken token) => CloudSaves.Current.EnableAsync(token);

    /// <inheritdoc cref="CloudSaves.EnterIdAsync"/>
    /// <param name="id">As it was typed.</param>
    /// <param name="callback">Hears what came of it.</param>
    public static async void EnterId(string id, Action<IdAnswer> callback) => callback(await CloudSaves.Current.EnterIdAsync(id.Trim(), Token));

    public static async void DisableCloudSaves(Action? callback)
    {
        await CloudSaves.Current.DisableAsync(Token);
        callback?.Invoke();
    }

    /// <summary>Looks for a newer save, and lets the player choose if there is one.</summary>
    public static async Task<CheckCloudSaveResult> CheckCloudSaveAsync(CancellationToken token) => (await CloudSaves.Current.CheckAsync(token)).Result;

    /// <summary>Asks for an upload after something that is worth it. This comes often and costs nothing while it is not due.</summary>
    /// <param name="callback">Called when it is done, or at once when it is not due.</param>
    public static async void UploadSave(CloudSaveTriggers trigger, int delaySeconds, Action? callback)
    {
        await UploadSaveAsync(trigger, delaySeconds, Token);
        callback?.Invoke();
    }

    /// <summary>Uploads now, whatever has happened.</summary>
    public static async void UploadSave(Action? callback)
    {
        await UploadSaveAsync(Token);
        callback?.Invoke();
    }

    public static Task UploadSaveAsync(CloudSaveTriggers trigger, int delaySeconds, CancellationToken token) =>
        CloudSaves.Current.ShouldUploadGameSave(trigger) ? UploadSaveAsync(delaySeconds, stopAutoUpload: true, token) : Task.CompletedTask;

    public static Task UploadSaveAsync(CancellationToken token) => UploadSaveAsync(0, stopAutoUpload: true, token);

    /// <param name="stopAutoUpload">Whether the time until the next regular upload begins anew.</param>
    public static Task UploadSaveAsync(int delaySeconds, bool stopAutoUpload, CancellationToken token) => CloudSaves.Current.UploadCloudGameSaveAsync(delaySeconds, stopAutoUpload, token);
}
