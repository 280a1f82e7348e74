using Tidemark.Game.Cloud;

namespace Tidemark.Game;

// One upload at a time, of the save as it is when its moment has come.
internal sealed partial class CloudSaves
{
    private const int LeastPeriod = 3;                      // minutes
    private const float LeastPause = 2;                     // seconds from one upload to the next; the server's clock counts whole ones

    private bool _allowsUploads;
    private bool _isUploading;                              // or waits for its time
    private bool _isWriting;
    private double _nextUpload;                             // in the world's time
    private AppCancellationTokenSource? _autoUpload;

    /// <summary>Whether a trigger is due.</summary>
    public bool ShouldUploadGameSave(CloudSaveTriggers trigger)
    {
        if (!Service.SessionReady || !Settings.IsTriggerEnabled(trigger) || GameSaveData.Instance is not { } save)
            return false;
        return trigger switch
        {
            CloudSaveTriggers.VisitNewLocation => false,
            CloudSaveTriggers.IncreaseUserLevel => IsStep(save.PlayerXPLevel, Settings.UserLevelStep),
            CloudSaveTriggers.IncreaseIslandLevel => IsStep(save.XPLevel, Settings.IslandLevelStep),
            _ => true,
        };

        static bool IsStep(int level, int step) => step != 0 && level % step == 0;
    }

    public async Task UploadCloudGameSaveAsync(float delay, bool stopAutoUpload, CancellationToken token)
    {
        if (!CanUpload)
            return;
        if (_isUploading)
        {
            CloudReport.Info("Save uploading skipped. Previous operation is still in progress.");
            return;
        }
        _isUploading = true;
        if (stopAutoUpload)
            StopAutoUpload();
        try
        {
            var pause = Math.Max(delay, (float)(_nextUpload - _world.Clock.UnscaledTime));
            if (pause > 0)
                await _world.Tasks.Delay(pause, CancellationToken.None);
            // Much may have happened meanwhile.
            if (CanUpload)
                await WriteAsync(token);
        }
        catch (Exception error) when (!token.IsCancellationRequested)
        {
            CloudReport.Error("Failed to upload game save.", error);
        }
        finally
        {
            _isUploading = false;
            if (stopAutoUpload)
                StartAutoUploadIfEnabled();
        }
    }

    private bool CanUpload => _allowsUploads && !_isChoosing && Service.SessionReady && GameSaveData.Instance is not null;

    private async Task WriteAsync(CancellationToken token)
    {
        _isWriting = true;
        try
        {
            if (_matchedId is { } id && !await Service.HasGameSaveAsync(id, token))
            {
                Settle(AuthenticationMode.RestoreSession, isForeign: true);
                return;
            }
            if (!CanUpload)
                return;
            CloudReport.Info("Trying to upload game save.");
            var save = GameSaveData.Current;
            var metadata = GameSaveMetadata.Create(save);
            metadata.CloudSaveTime = _world.Clock.UtcNow;
            _matchedId = await Service.UploadGameSave(save, metadata, token);
            save.CloudSaveTime = metadata.CloudSaveTime;
            // If the game ended before it is written, the next start would ask about two saves that are the same.
            (LoomGameSaveData.DataProvider as IBackgroundSaver)?.SaveInBackground();
            _nextUpload = _world.Clock.UnscaledTime + LeastPause;
            CloudReport.Info("Game save uploaded successfully.");
        }
        finally
        {
            _isWriting = false;
        }
    }

    private void StartAutoUploadIfEnabled()
    {
        if (_autoUpload is not null || !Settings.IsEnabled || !Service.HasSession || !Settings.IsTriggerEnabled(CloudSaveTriggers.Timer))
            return;
        _autoUpload = new AppCancellationTokenSource();
        AutoUploadGameSaveRoutine(_autoUpload.Token).ApplyExceptionLogger();
    }

    private void StopAutoUpload()
    {
        _autoUpload?.Cancel();
        _autoUpload?.Dispose();
        _autoUpload = null;
    }

    private async Task AutoUploadGameSaveRoutine(CancellationToken token)
    {
        while (!token.IsCancellationRequested)
        {
            await _world.Tasks.Delay(60f * Math.Max(LeastPeriod, Settings.Timer), token);
            // The server may not have answered when the game started.
            if (Service is { HasSession: true, SessionReady: false })
                await NakamaLoginAsync(GlobalToken);
            else
                await UploadCloudGameSaveAsync(0, stopAutoUpload: false, GlobalToken);
        }
    }
}
