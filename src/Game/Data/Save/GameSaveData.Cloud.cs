using Newtonsoft.Json;

namespace Tidemark.Game;

// How the save stands to those on the game server.
public sealed partial class GameSaveData
{
    private const int MostCloudSaves = 8;
    private const float GlanceTime = 60;                    // seconds of a run in which nobody gets far

    [JsonProperty] private string? _cloudSaveInstanceId;
    [JsonProperty] private List<string> _cloudSaveIds = [];
    [JsonProperty] private DateTime _lastPlayTime;

    /// <summary>The time of the cloud save that this one last matched.</summary>
    [JsonProperty] public DateTime CloudSaveTime { get; set; }

    [JsonProperty("_isCloudSaveActivated")] public bool IsCloudSaveActivated { get; set; }

    /// <summary>Whoever has only just started the game has not played on yet, and what he did elsewhere meanwhile is newer.</summary>
    public DateTime LastPlayTime => !IsFirstLaunch && _lastPlayTime != default && World.Current.Clock.Time < GlanceTime ? _lastPlayTime : Now;

    /// <summary>Tells the saves of different installations apart.</summary>
    public string CloudSaveInstanceId => string.IsNullOrEmpty(_cloudSaveInstanceId) ? _cloudSaveInstanceId = Guid.NewGuid().ToString() : _cloudSaveInstanceId;

    public override void OnBeforeSave()
    {
        base.OnBeforeSave();
        // A save that has not changed otherwise need not be written for some seconds.
        if (LastPlayTime is var time && (time - _lastPlayTime).Duration().TotalSeconds > GlanceTime)
            _lastPlayTime = time;
    }

    /// <summary>False for saves of versions that did not note them.</summary>
    public bool KnowsCloudSaves => _cloudSaveIds.Count > 0;

    /// <summary>Whether the cloud save is an earlier state of this one, or one that the player has given up for it.</summary>
    public bool GoesOnFrom(string cloudSaveId) => _cloudSaveIds.Contains(cloudSaveId);

    /// <param name="cloudSaveId">Such a cloud save.</param>
    /// <param name="isThere">False while it is uploaded: whether it arrives may never be known.</param>
    public void GoOnFrom(string cloudSaveId, bool isThere)
    {
        _cloudSaveIds.Remove(cloudSaveId);
        // The one that is there stays first, however many attempts come after it.
        _cloudSaveIds.Insert(isThere ? 0 : _cloudSaveIds.Count, cloudSaveId);
        if (_cloudSaveIds.Count > MostCloudSaves)
            _cloudSaveIds.RemoveAt(1);
    }
}
