using Newtonsoft.Json;

namespace Tidemark.Game;

// What the save knows of the saves on the game server.
public sealed partial class GameSaveData
{
    private const int MostCloudSaves = 8;
    private const float GlanceTime = 60;                    // seconds in which the player cannot have done much

    [JsonProperty] private string? _cloudSaveInstanceId;
    [JsonProperty] private List<string> _cloudSaveIds = [];
    [JsonProperty] private DateTime _lastPlayTime;

    /// <summary>When this save was last uploaded, as far as the game knows.</summary>
    [JsonProperty] public DateTime CloudSaveTime { get; set; }

    [JsonProperty("_isCloudSaveActivated")] public bool IsCloudSaveActivated { get; set; }

    /// <summary>When the player last played. Just after the start this is still the end of the last run: a save from another computer may be newer.</summary>
    public DateTime LastPlayTime => !IsFirstLaunch && _lastPlayTime != default && World.Current.Clock.Time < GlanceTime ? _lastPlayTime : Now;

    /// <summary>An id of this save, which its copies in the cloud have too.</summary>
    public string CloudSaveInstanceId => string.IsNullOrEmpty(_cloudSaveInstanceId) ? _cloudSaveInstanceId = Guid.NewGuid().ToString() : _cloudSaveInstanceId;

    public override void OnBeforeSave()
    {
        base.OnBeforeSave();
        // Noted at most once a minute: each new time changes the save, and a changed save is written again.
        if (LastPlayTime is var time && (time - _lastPlayTime).Duration().TotalSeconds > GlanceTime)
            _lastPlayTime = time;
    }

    /// <summary>Whether the save has noted any cloud save. Older versions of the game noted none.</summary>
    public bool KnowsCloudSaves => _cloudSaveIds.Count > 0;

    /// <summary>If this is true, the save may replace the cloud save without asking the player.</summary>
    public bool GoesOnFrom(string cloudSaveId) => _cloudSaveIds.Contains(cloudSaveId);

    /// <param name="cloudSaveId">An earlier state of this save, or a cloud save that the player has given up for it.</param>
    /// <param name="isThere">False while the cloud save is uploaded: it may never be known whether it has arrived.</param>
    public void GoOnFrom(string cloudSaveId, bool isThere)
    {
        _cloudSaveIds.Remove(cloudSaveId);
        // The cloud save that is known to exist stays first, however many attempts follow.
        _cloudSaveIds.Insert(isThere ? 0 : _cloudSaveIds.Count, cloudSaveId);
        if (_cloudSaveIds.Count > MostCloudSaves)
            _cloudSaveIds.RemoveAt(1);
    }
}
