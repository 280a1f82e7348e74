namespace Tidemark.Game;

// Loads a chosen cloud save into the game. The player's own save stays as it is until the new one is complete and in the file.
internal sealed partial class CloudSaves
{
    private async Task<CheckCloudSaveResult> ApplyCloudSaveAsync(GameSaveMetadata cloud, CancellationToken token)
    {
        // Pauses the old island: what the player did there now would be lost.
        _world.Clock.Pause(this);
        var hud = GameManager.Instance?.HudManager;
        try
        {
            if (hud is not null)
            {
                // Hushes the music, as the next world begins its own.
                SoundFennelger.Instance?.Hush(float.PositiveInfinity);
                await hud.ShowLastTideAsync(token);
                hud.LoadingSplash.ShowLoadingIndicator(animate: true);
            }
            if (await DownloadAsync(cloud, token) is { } save)
            {
                if (save is IVersionedRecord { IsOfNewerGame: true })
                {
                    await UncoverAsync(hud);
                    TellOfNewerGame(cloud);
                    return CheckCloudSaveResult.VersionMismatch;
                }
                if (GameManager.ReapplyGameSaveAndRestartLevel(save))
                    return CheckCloudSaveResult.UsedCloudSave;
            }
            await UncoverAsync(hud);
            AlertsService.Instance.ShowHint("Failed to get your save from the cloud.", "failed_cloud_save_key", HintTime);
            return CheckCloudSaveResult.None;
        }
        finally
        {
            _world.Clock.Resume(this);
        }
    }

    private static Task UncoverAsync(GameHudManager? hud)
    {
        SoundFennelger.Instance?.Hush(0);
        return hud?.HideTransitShadowAsync(CancellationToken.None) ?? Task.CompletedTask;
    }

    /// <returns>Null when the save cannot be downloaded, or makes no sense.</returns>
    private static async Task<GameSaveData?> DownloadAsync(GameSaveMetadata cloud, CancellationToken token)
    {
        GameSaveData save;
        try
        {
            save = await Service.DownloadGameSave<GameSaveData>(cloud.Id, token);
        }
        catch (Exception error) when (!token.IsCancellationRequested)
        {
            CloudReport.Error("Failed to get cloud game save.", error);
            return null;
        }
        try
        {
            save.OnAfterLoad();
            (save.CloudSaveTime, save.IsCloudSaveActivated) = (cloud.CloudSaveTime, true);
            save.GoOnFrom(cloud.Id, isThere: true);
            return save;
        }
        catch (Exception error)
        {
            CloudReport.Error("Failed to do game save data migrations.", error);
            return null;
        }
    }
}
