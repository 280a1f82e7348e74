using Tidemark.Game.Cloud;

namespace Tidemark.Game;

// Uploads the save. Only one upload runs at a time.
internal sealed partial class CloudSaves
{
    private const int LeastPeriod = 3;                      // minutes between two regular uploads
    private const float LeastPause = 2;                     // seconds between two uploads; of two in the same second, the game could not tell which is newer
    private const float GrowthPause = 60;                   // seconds after an upload in which new experience does not start another one

    private bool _allowsUploads;
    private bool _isUploading;                              // an upload runs or waits for its turn
    private bool _isWriting;
    private bool _isLeaving;                                // the player wants to leave, so an upload that was to come later comes now
    private double _lastUpload = double.NegativeInfinity;   // when the last upload ended or failed, in the world's time
    private AppCancellationTokenSource? _autoUpload;

    public bool ShouldUploadGameSave(CloudSaveTriggers trigger)
    {
        if (!Service.SessionReady || !Settings.IsTriggerEnabled(trigger) || GameSaveData.Instance is not { } save)
            return false;
        return trigger switch
        {
            CloudSaveTriggers.VisitNewLocation => false,
            // A gain of experience asks for an upload even if the level stays the same. In a fight, the hero may gain some every few seconds.
            CloudSaveTriggers.IncreaseUserLevel or CloudSaveTriggers.IncreaseIslandLevel when _world.Clock.UnscaledTime < _lastUpload + GrowthPause => false,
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
            var due = _world.Clock.UnscaledTime + delay;
            while (_world.Clock.UnscaledTime < Math.Max(_isLeaving ? 0 : due, _lastUpload + LeastPause))
                await _world.Tasks.NextFrame(CancellationToken.None);
            // Checked again, as much may have happened during the wait.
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
            if (_matchedId is { } matched && !await Service.HasGameSaveAsync(matched, token))
            {
                Settle(AuthenticationMode.RestoreSession);
                return;
            }
            var id = GameSaveHeader.GenerateId();
            GameSaveData.Current.GoOnFrom(id, isThere: false);
            // The save goes to the disk before it goes to the server: if the game ends in between, the next start must know that the upload
            // is its own.
            await SaveAsync(token);
            if (!CanUpload)
                return;
            CloudReport.Info("Trying to upload game save.");
            var save = GameSaveData.Current;
            var metadata = GameSaveMetadata.Create(save);
            metadata.CloudSaveTime = _world.Clock.UtcNow;
            await Service.UploadGameSave(id, save, metadata, token);
            _matchedId = id;
            save.GoOnFrom(id, isThere: true);
            save.CloudSaveTime = metadata.CloudSaveTime;
            CloudReport.Info("Game save uploaded successfully.");
        }
        finally
        {
            _isWriting = false;
            _lastUpload = _world.Clock.UnscaledTime;
        }
    }

    /// <summary>Writes the save as it is now, and ends when it is on the disk.</summary>
    private async Task SaveAsync(CancellationToken token)
    {
        if (LoomGameSaveData.DataProvider is not IBackgroundSaver saver)
            return;
        while (saver.IsSaving)
            await _world.Tasks.NextFrame(token);
        saver.SaveInBackground();
        while (saver.IsSaving)
            await _world.Tasks.NextFrame(token);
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
            // If the server has not answered yet, the next upload comes sooner, so that the player's save is soon safe.
            await _world.Tasks.Delay(60f * (Service.SessionReady ? Math.Max(LeastPeriod, Settings.Timer) : LeastPeriod), token);
            if (!Service.SessionReady)
                await Service.ReconnectAsync(GlobalToken);
            else if (_mustLookAgain)
                Settle(AuthenticationMode.RestoreSession);
            await Task.WhenAny(Settling);
            if (!token.IsCancellationRequested)
                await UploadCloudGameSaveAsync(0, stopAutoUpload: false, GlobalToken);
        }
    }
}
