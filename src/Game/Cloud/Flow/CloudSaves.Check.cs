using Tidemark.Game.Cloud;

namespace Tidemark.Game;

// Finds out what lies in the cloud, and which save the player wants to go on with.
internal sealed partial class CloudSaves
{
    private const float HintTime = 1;

    private int _latestCheck;
    private bool _isChoosing;
    private bool _mustLookAgain;                            // the last check has not settled which save counts, so the cloud must be checked again

    /// <summary>The cloud save that the next upload replaces. If it is gone, another computer has uploaded a newer one since.</summary>
    private string? _matchedId;

    /// <returns>The result, and whether it is settled with which save the game goes on.</returns>
    public async Task<(CheckCloudSaveResult Result, bool IsSettled)> CheckAsync(CancellationToken token)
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
        await WaitForIslandAsync(token);
        if (IsOfNewerGame(cloud))
        {
            TellOfNewerGame(cloud);
            return (CheckCloudSaveResult.VersionMismatch, false);
        }
        if (ShouldShowSaveSelectionScreen(GameSaveData.Current, cloud))
            return await ChooseAsync(cloud, token);
        Match(cloud);
        return (CheckCloudSaveResult.AsIs, true);
    }

    private static bool IsOfNewerGame(GameSaveMetadata save) =>
        save.Version is { } cloud && BuildInfo.Version is { } game
        && (cloud.Major > game.Major || cloud.Major == game.Major && (cloud.Minor > game.Minor || cloud.Minor == game.Minor && cloud.Build > game.Build));

    private static void TellOfNewerGame(GameSaveMetadata save) => CloudSaveAlertScreen.Show(new CloudSaveAlertScreen.Input($"{save.Version}"));

    private static bool ShouldShowSaveSelectionScreen(GameSaveData local, GameSaveMetadata cloud)
    {
        if (local.GoesOnFrom(cloud.Id))
            return false;
        if (local.KnowsCloudSaves || local.CloudSaveInstanceId != cloud.CloudSaveInstanceId)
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
        if (metadata is { GameVersion.Length: > 0, Version: null })
            throw new InvalidDataException($"The save '{newest.Id}' is of no known version.");
        return metadata;
    }

    /// <summary>Waits until the player sees his island. Only then is he asked or told something about his saves.</summary>
    private async Task WaitForIslandAsync(CancellationToken token)
    {
        while (GameManager.Instance is not null && !GameStart.IsOver)
            await _world.Tasks.NextFrame(token);
    }

    private void Match(GameSaveMetadata cloud)
    {
        _matchedId = cloud.Id;
        GameSaveData.Current.GoOnFrom(cloud.Id, isThere: true);
    }

    /// <summary>Checks what the user has in the cloud. No upload begins until it is settled with which save he goes on.</summary>
    private async Task SettleAsync(AuthenticationMode mode)
    {
        var check = ++_latestCheck;
        (_allowsUploads, _mustLookAgain) = (false, true);
        CloudReport.Info($"Check cloud save. Mode = '{mode}'.");
        var (rs, isSettled) = await CheckAsync(GlobalToken);
        // Another user may have signed in by now.
        if (check != _latestCheck)
            return;
        (_allowsUploads, _mustLookAgain) = (isSettled, !isSettled && rs != CheckCloudSaveResult.VersionMismatch);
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
            // An upload that is on its way may remove the very save that the player is about to choose.
            while (_isWriting)
                await _world.Tasks.NextFrame(token);
            if (!await AskAsync(cloud, token))
            {
                Match(cloud);
                return (CheckCloudSaveResult.UsedLocalSave, true);
            }
            // Loading the cloud save starts a new world, which checks the cloud itself. This old world must no longer upload the old save.
            return (await ApplyCloudSaveAsync(cloud, token), false);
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
                new SavePreview.Data(IsCloud: false, GameSaveData.Current.XPLevel, GameSaveData.Current.LastPlayTime),
                new SavePreview.Data(IsCloud: true, cloud.IslandLevel, cloud.CloudSaveTime)),
            result => choice = result);
        while (choice is null)
            await _world.Tasks.NextFrame(token);
        return choice.Value;
    }
}
