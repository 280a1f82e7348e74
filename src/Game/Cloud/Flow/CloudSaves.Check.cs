using Tidemark.Game.Cloud;

namespace Tidemark.Game;

// What lies in the cloud, and which save the player wants to go on with.
internal sealed partial class CloudSaves
{
    private const float HintTime = 1;

    private int _latestCheck;
    private bool _isChoosing;

    /// <summary>The cloud save that this game goes on from. When it is gone, another computer has uploaded since.</summary>
    private string? _matchedId;

    /// <param name="isForeign">Another computer has uploaded a save, so only the player can say which is right.</param>
    /// <returns>The result, and whether all is decided, so that an upload harms nothing.</returns>
    public async Task<(CheckCloudSaveResult Result, bool IsSettled)> CheckAsync(bool isForeign, CancellationToken token)
    {
        if (!Service.SessionReady)
            return (CheckCloudSaveResult.None, false);
        GameSaveMetadata? cloud;
        try
        {
            cloud = await GetCloudGameSaveMetadataAsync(token);
        }
        catch (Exception error) when (!token.IsCancellationRequested)
        {
            CloudReport.Error("Failed to get game saves registry.", error);
            return (CheckCloudSaveResult.NoData, false);
        }
        if (cloud is null)
        {
            _matchedId = null;
            return (CheckCloudSaveResult.NoData, true);
        }
        // Whoever has just started the game sees his island first.
        while (GameManager.Instance is not null && !GameStart.IsOver)
            await _world.Tasks.NextFrame(token);
        if (!CheckGameVersion(cloud.GameVersion))
            return (CheckCloudSaveResult.VersionMismatch, false);
        if (isForeign || ShouldShowSaveSelectionScreen(GameSaveData.Current, cloud))
            return await ChooseAsync(cloud, token);
        _matchedId = cloud.Id;
        return (CheckCloudSaveResult.AsIs, true);
    }

    /// <summary>Whether this game can read what that version has written. If not, the player is told.</summary>
    private static bool CheckGameVersion(string version)
    {
        if (string.IsNullOrEmpty(version))
            return true;
        var number = version.StartsWith('v') ? version[1..] : version;
        var (cloud, game) = (Version.Parse(number), BuildInfo.Version);
        if (game is null || cloud.Major < game.Major || cloud.Major == game.Major && (cloud.Minor < game.Minor || cloud.Minor == game.Minor && cloud.Build <= game.Build))
            return true;
        CloudSaveAlertScreen.Show(new CloudSaveAlertScreen.Input(number));
        return false;
    }

    private static bool ShouldShowSaveSelectionScreen(GameSaveData local, GameSaveMetadata cloud)
    {
        if (local.CloudSaveInstanceId != cloud.CloudSaveInstanceId)
            return true;
        return ToMinute(local.CloudSaveTime) < ToMinute(cloud.CloudSaveTime - TimeSpan.FromSeconds(Math.Max(0, Settings.SyncDeltaSeconds)));

        static long ToMinute(DateTime time) => time.Ticks / TimeSpan.TicksPerMinute;
    }

    private static async Task<GameSaveMetadata?> GetCloudGameSaveMetadataAsync(CancellationToken token)
    {
        if (await Service.GetGameSavesRegistryAsync<GameSaveMetadata>(token) is not { Count: > 0 } saves)
            return null;
        var newest = saves[^1];
        var metadata = newest.Metadata ?? throw new InvalidDataException($"The save '{newest.Id}' says nothing about itself.");
        metadata.Id = newest.Id;
        return metadata;
    }

    /// <summary>Looks what the new user has in the cloud. Until that is settled nothing is uploaded.</summary>
    private async Task SettleAsync(AuthenticationMode mode, bool isForeign)
    {
        var check = ++_latestCheck;
        _allowsUploads = false;
        CloudReport.Info($"Check cloud save. Mode = '{mode}'.");
        var (rs, isSettled) = await CheckAsync(isForeign, GlobalToken);
        // Somebody else may be signed in by now.
        if (check != _latestCheck)
            return;
        _allowsUploads = isSettled;
        var needUpload = rs == CheckCloudSaveResult.UsedLocalSave
            || mode == AuthenticationMode.Login && rs is CheckCloudSaveResult.NoData or CheckCloudSaveResult.VersionMismatch or CheckCloudSaveResult.AsIs;
        CloudReport.Info($"Check cloud save. Mode = '{mode}'; rs = '{rs}'; needUpload = '{needUpload}'.");
        StartAutoUploadIfEnabled();
        if (needUpload)
            await UploadCloudGameSaveAsync(0, stopAutoUpload: true, GlobalToken);
    }

    private async Task<(CheckCloudSaveResult, bool)> ChooseAsync(GameSaveMetadata cloud, CancellationToken token)
    {
        if (_isChoosing)
            return (CheckCloudSaveResult.None, false);
        _isChoosing = true;
        StopAutoUpload();
        try
        {
            // What is on its way may remove the very save that the player is about to choose.
            while (_isWriting)
                await _world.Tasks.NextFrame(token);
            if (!await AskAsync(cloud, token))
            {
                _matchedId = cloud.Id;
                return (CheckCloudSaveResult.UsedLocalSave, true);
            }
            if (await ApplyCloudSaveAsync(cloud, token))
            {
                _matchedId = cloud.Id;
                return (CheckCloudSaveResult.UsedCloudSave, true);
            }
            AlertsService.Instance.ShowHint("Failed to get your save from the cloud.", "failed_cloud_save_key", HintTime);
            return (CheckCloudSaveResult.None, false);
        }
        finally
        {
            _isChoosing = false;
            StartAutoUploadIfEnabled();
        }
    }

    /// <returns>Whether the player wants the cloud save.</returns>
    private async Task<bool> AskAsync(GameSaveMetadata cloud, CancellationToken token)
    {
        bool? choice = null;
        SaveSelectionScreen.Show(
            new SaveSelectionScreen.Input(
                new SavePreview.Data(IsCloud: false, GameSaveData.Current.XPLevel, _world.Clock.UtcNow),
                new SavePreview.Data(IsCloud: true, cloud.IslandLevel, cloud.CloudSaveTime)),
            result => choice = result);
        while (choice is null)
            await _world.Tasks.NextFrame(token);
        return choice.Value;
    }

    /// <summary>Until the new save is complete and brought up to date, the player's own stays as it is.</summary>
    private static async Task<bool> ApplyCloudSaveAsync(GameSaveMetadata cloud, CancellationToken token)
    {
        GameSaveData save;
        try
        {
            save = await Service.DownloadGameSave<GameSaveData>(cloud.Id, token);
        }
        catch (Exception error) when (!token.IsCancellationRequested)
        {
            CloudReport.Error("Failed to get cloud game save.", error);
            return false;
        }
        try
        {
            save.OnAfterLoad();
            (save.CloudSaveTime, save.IsCloudSaveActivated) = (cloud.CloudSaveTime, true);
        }
        catch (Exception error)
        {
            CloudReport.Error("Failed to do game save data migrations.", error);
            return false;
        }
        if (GameManager.Instance is { } game)
            await game.ReapplyGameSaveAndRestartLevel(save, token);
        else
            GameSaveData.Replace(save);
        return true;
    }
}
