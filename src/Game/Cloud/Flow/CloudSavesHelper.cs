using Tidemark.Game.Cloud;

namespace Tidemark.Game;

/// <summary>Keeps the save on the game server too. Without a server nothing is uploaded.</summary>
public static class CloudSavesHelper
{
    private static CancellationToken Token => AppCancellationTokenSource.GlobalToken;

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

    /// <summary>Turns the cloud saves on. Called shortly before the first level is loaded.</summary>
    public static Task RunAsync(CancellationToken token) => CloudSaves.Current.RunAsync(token);

    /// <summary>Signs the player in. This also starts the check of his cloud save, which goes on in the background.</summary>
    /// <param name="callback">Called with whether the sign-in went well.</param>
    public static async void EnableCloudSaves(Action<bool> callback) => callback(await EnableCloudSavesAsync(Token));

    public static Task<bool> EnableCloudSavesAsync(CancellationToken token) => CloudSaves.Current.EnableAsync(token);

    /// <inheritdoc cref="CloudSaves.EnterIdAsync"/>
    /// <param name="id">The id as it was typed.</param>
    public static async void EnterId(string id, Action<IdAnswer> callback) => callback(await CloudSaves.Current.EnterIdAsync(id.Trim(), Token));

    public static async void DisableCloudSaves(Action? callback)
    {
        await CloudSaves.Current.DisableAsync(Token);
        callback?.Invoke();
    }

    /// <summary>Checks the cloud save. The player may have to choose between it and the save on this computer.</summary>
    public static async Task<CheckCloudSaveResult> CheckCloudSaveAsync(CancellationToken token) => (await CloudSaves.Current.CheckAsync(token)).Result;

    /// <summary>Uploads the save if the event calls for it.</summary>
    /// <param name="callback">Called when this is over, whether or not anything was uploaded.</param>
    public static async void UploadSave(CloudSaveTriggers trigger, int delaySeconds, Action? callback)
    {
        await UploadSaveAsync(trigger, delaySeconds, Token);
        callback?.Invoke();
    }

    /// <summary>Uploads the save without waiting for an event.</summary>
    public static async void UploadSave(Action? callback)
    {
        await UploadSaveAsync(Token);
        callback?.Invoke();
    }

    public static Task UploadSaveAsync(CloudSaveTriggers trigger, int delaySeconds, CancellationToken token) =>
        CloudSaves.Current.ShouldUploadGameSave(trigger) ? UploadSaveAsync(delaySeconds, stopAutoUpload: true, token) : Task.CompletedTask;

    public static Task UploadSaveAsync(CancellationToken token) => UploadSaveAsync(0, stopAutoUpload: true, token);

    /// <param name="stopAutoUpload">Whether the countdown to the next regular upload restarts when this upload is over.</param>
    public static Task UploadSaveAsync(int delaySeconds, bool stopAutoUpload, CancellationToken token) => CloudSaves.Current.UploadCloudGameSaveAsync(delaySeconds, stopAutoUpload, token);
}
