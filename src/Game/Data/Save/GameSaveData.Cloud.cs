using Newtonsoft.Json;

namespace Tidemark.Game;

// What the save knows of the saves on the game server.
public sealed partial class GameSaveData
{
    private const int MostCloudSaves = 8;
    private const float Minute = 60;                        // seconds

    [JsonProperty] private string? _cloudSaveInstanceId;
    [JsonProperty] private List<string> _cloudSaveIds = [];
    [JsonProperty] private DateTime _lastPlayTime;

    /// <summary>When this save was last uploaded.</summary>
    [JsonProperty] public DateTime CloudSaveTime { get; set; }

    [JsonProperty("_isCloudSaveActivated")] public bool IsCloudSaveActivated { get; set; }

    /// <summary>
    /// When the player last played. In the first minute after the start, this is still the end of the last run. In that minute, the player may
    /// have to choose between this save and a cloud save, and sees both times.
    /// </summary>
    public DateTime LastPlayTime => !IsFirstLaunch && _lastPlayTime != default && World.Current.Clock.Time < Minute ? _lastPlayTime : Now;

    /// <summary>An id of this save, which its copies in the cloud have too.</summary>
    public string CloudSaveInstanceId => string.IsNullOrEmpty(_cloudSaveInstanceId) ? _cloudSaveInstanceId = Guid.NewGuid().ToString() : _cloudSaveInstanceId;

    public override void OnBeforeSave()
    {
        base.OnBeforeSave();
        // Noted at most once a minute: each new time changes the save, and a changed save is written again.
        if (LastPlayTime is var time && (time - _lastPlayTime).Duration().TotalSeconds > Minute)
            _lastPlayTime = time;
    }

    /// <summary>Whether the save has noted any cloud save. Older versions of the game noted none.</summary>
    public bool KnowsCloudSaves => _cloudSaveIds.Count > 0;

    /// <summary>If this is true, the save may replace the cloud save without asking the player.</summary>
    public bool GoesOnFrom(string cloudSaveId) => _cloudSaveIds.Contains(cloudSaveId);

    /// <summary>Notes that this save may replace the cloud save without asking the player.</summary>
    /// <param name="isThere">Whether the cloud save surely exists. Before its upload, this is false.</param>
    public void GoOnFrom(string cloudSaveId, bool isThere)
    {
        _cloudSaveIds.Remove(cloudSaveId);
        // The id of a cloud save that surely exists goes first. It must not be lost, even if many later uploads fail.
        _cloudSaveIds.Insert(isThere ? 0 : _cloudSaveIds.Count, cloudSaveId);
        if (_cloudSaveIds.Count > MostCloudSaves)
            _cloudSaveIds.RemoveAt(1);
    }
}
