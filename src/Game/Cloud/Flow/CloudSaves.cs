using Tidemark.Game.Cloud;

namespace Tidemark.Game;

/// <summary>
/// The player's save on the game server. Nothing is uploaded before a check has read what lies there and the player has chosen,
/// since an upload takes the place of the save before it. It starts anew with each user.
/// </summary>
internal sealed partial class CloudSaves
{
    private const float MostSignInTime = 5;                 // seconds that the game waits for it when it starts

    private readonly World _world = World.Current;

    /// <summary>The look at what the present user has in the cloud, with the upload that follows from it.</summary>
    public Task Settling { get; private set; } = Task.CompletedTask;

    public static CloudSaves Current => World.Current.State<CloudSaves>();

    private static NakamaService Service => NakamaService.Instance;
    private static CloudSaveSettings Settings => GameSettings.Instance.CloudSaveSettings;
    private static CancellationToken GlobalToken => AppCancellationTokenSource.GlobalToken;

    public async Task RunAsync(CancellationToken token)
    {
        GameSaveData.Current.ZephkitIsPremium = Zephkit.Current.Core.IsPremium;
        if (!Settings.IsEnabled)
            return;
        Service.UserAuthenticated += OnUserAuthenticated;
        if (Service.SessionReady)
            OnUserAuthenticated(AuthenticationMode.RestoreSession);
        if (Service.HasSession)
            StartAutoUploadIfEnabled();
        else if (Settings.AutoLoginOnStart)
            await Task.WhenAny(EnableAsync(token), _world.Tasks.Delay(MostSignInTime, token));
        // Else the player would see himself signed in while nothing is saved.
        if (Service.IsEnabled)
            GameSaveData.Current.IsCloudSaveActivated = Service.HasSession;
    }

    /// <returns>Whether the player is signed in.</returns>
    public async Task<bool> EnableAsync(CancellationToken token)
    {
        await EngineSocialModule.AuthenticateEngineSocialAsync(token);
        var isSignedIn = SocialUser.Current.IsAuthenticated && await NakamaLoginAsync(token);
        StartAutoUploadIfEnabled();
        return isSignedIn;
    }

    public Task DisableAsync(CancellationToken token)
    {
        _latestCheck++;
        _allowsUploads = false;
        StopAutoUpload();
        return Service.LogoutAsync(token);
    }

    private static async Task<bool> NakamaLoginAsync(CancellationToken token)
    {
        try
        {
            await Service.LoginAsync(token);
            return Service.SessionReady;
        }
        catch (Exception error) when (!token.IsCancellationRequested)
        {
            CloudReport.Error("Failed to login to Nakama Service.", error);
            return false;
        }
    }

    private void OnUserAuthenticated(AuthenticationMode mode)
    {
        GameSaveData.Current.IsCloudSaveActivated = true;
        Settle(mode, isForeign: false);
    }

    private void Settle(AuthenticationMode mode, bool isForeign)
    {
        Settling = SettleAsync(mode, isForeign);
        Settling.ApplyExceptionLogger();
    }
}
