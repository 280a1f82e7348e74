using Tidemark.Game.Cloud;

namespace Tidemark.Game;

/// <summary>The player's save on the game server. Each upload replaces the save there, so a check comes first: the player may want to go on with that save.</summary>
internal sealed partial class CloudSaves
{
    private const float MostSignInTime = 5;                 // seconds that the start of the game waits for the sign-in
    private const float ReadingTime = 5;                    // seconds
    private const float MostUploadTime = 3;                 // seconds that a leaving player waits for the last upload

    private readonly World _world = World.Current;

    /// <summary>The check of what the present user has in the cloud, with the upload that follows from it.</summary>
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
        Service.UserRefused += OnUserRefused;
        if (Service.SessionReady)
            OnUserAuthenticated(AuthenticationMode.RestoreSession);
        if (Service.HasSession)
            StartAutoUploadIfEnabled();
        else if (Settings.AutoLoginOnStart)
            await Task.WhenAny(EnableAsync(token), _world.Tasks.Delay(MostSignInTime, token));
        if (!Service.IsEnabled)
            return;
        if (Service.HasSession)
            GameSaveData.Current.IsCloudSaveActivated = true;
        else
            OnUserRefused();
    }

    /// <returns>Whether the player is signed in.</returns>
    public async Task<bool> EnableAsync(CancellationToken token)
    {
        await EngineSocialModule.AuthenticateEngineSocialAsync(token);
        var isSignedIn = SocialUser.Current.IsAuthenticated && await NakamaLoginAsync(token);
        StartAutoUploadIfEnabled();
        return isSignedIn;
    }

    /// <summary>Signs the player in with the id that he has on another computer. A mistyped id changes nothing.</summary>
    public async Task<IdAnswer> EnterIdAsync(string id, CancellationToken token)
    {
        try
        {
            if (!SocialUser.IsId(id) || !await Service.HasAccountAsync(id, token))
                return IdAnswer.Unknown;
        }
        catch (Exception error) when (!token.IsCancellationRequested)
        {
            CloudReport.Error("Failed to login to Nakama Service.", error);
            return IdAnswer.Failed;
        }
        return SocialUser.Current.Become(id) && await EnableAsync(token) ? IdAnswer.SignedIn : IdAnswer.Failed;
    }

    public async Task DisableAsync(CancellationToken token)
    {
        await UploadLastAsync(token);
        Forget();
        await Service.LogoutAsync(token);
    }

    /// <summary>Uploads when the player wants to leave the game or to sign out, as he may play on elsewhere. Takes a few seconds at most.</summary>
    public async Task UploadLastAsync(CancellationToken token)
    {
        _isLeaving = true;
        await Task.WhenAny(FinishAsync(), _world.Tasks.Delay(MostUploadTime, token));
        _isLeaving = false;

        async Task FinishAsync()
        {
            // An upload that still waits will hold everything that the player has done, so no other has to follow.
            // An upload already under way may lack what the player did last.
            var isAhead = _isUploading && !_isWriting;
            while (_isUploading)
                await _world.Tasks.NextFrame(token);
            if (!isAhead)
                await UploadCloudGameSaveAsync(0, stopAutoUpload: true, token);
        }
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
        Settle(mode);
    }

    /// <summary>Tells the player if he is no longer signed in, or he would think that his save is still uploaded.</summary>
    private void OnUserRefused()
    {
        Forget();
        if (!GameSaveData.Current.IsCloudSaveActivated)
            return;
        GameSaveData.Current.IsCloudSaveActivated = false;
        TellAsync(GlobalToken).ApplyExceptionLogger();

        async Task TellAsync(CancellationToken token)
        {
            await WaitForIslandAsync(token);
            AlertsService.Instance.ShowHint("You are signed out.", "cloud_signed_out_key", ReadingTime);
        }
    }

    private void Forget()
    {
        _latestCheck++;
        _allowsUploads = false;
        StopAutoUpload();
    }

    private void Settle(AuthenticationMode mode)
    {
        Settling = SettleAsync(mode);
        Settling.ApplyExceptionLogger();
    }
}
