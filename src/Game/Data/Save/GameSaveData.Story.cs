using Newtonsoft.Json;

namespace Tidemark.Game;

// How far the player is in the story.
public sealed partial class GameSaveData
{
    [JsonProperty] private bool _princessWasEscaped;
    [JsonProperty] private bool _krackenWasDefeated;
    [JsonProperty] private bool _bluePortalStoneWasFound;
    [JsonProperty] private bool _greenPortalStoneWasFound;
    [JsonProperty] private bool _redPortalStoneWasFound;
    [JsonProperty] private Dictionary<string, DateTime> _localionOnlineTimes = [];

    public event Action? PrincessEscaped;
    public event Action? OnKrackenWasDefeated;
    public event Action<ResourceType>? PortalStoneWasFound;

    [JsonProperty("_princessCaveCompleted")] public bool PrincessCaveCompleted { get; set; }
    [JsonProperty("_princessEscapedStoryWasShown")] public bool PrincessEscapedStoryWasShown { get; set; }

    /// <summary>The hero's level as a fisher. Better fish bite at higher levels.</summary>
    [JsonProperty("_fisherLevel")] public int FisherLevel { get; private set; } = 1;

    public bool PrincessWasEscaped
    {
        get => _princessWasEscaped;
        set
        {
            if (_princessWasEscaped == value)
                return;
            _princessWasEscaped = value;
            if (value)
                Around.PrincessWasSaved();
            PrincessEscaped?.Invoke();
        }
    }

    public bool KrackenWasDefeated
    {
        get => _krackenWasDefeated;
        set
        {
            _krackenWasDefeated = value;
            if (value)
                OnKrackenWasDefeated?.Invoke();
        }
    }

    public bool BluePortalStoneWasFound { get => _bluePortalStoneWasFound; set => SetPortalStone(ref _bluePortalStoneWasFound, value, ResourceType.PortalStoneBlue); }
    public bool GreenPortalStoneWasFound { get => _greenPortalStoneWasFound; set => SetPortalStone(ref _greenPortalStoneWasFound, value, ResourceType.PortalStoneGreen); }
    public bool RedPortalStoneWasFound { get => _redPortalStoneWasFound; set => SetPortalStone(ref _redPortalStoneWasFound, value, ResourceType.PortalStoneRed); }

    /// <summary>Whether a portal stone was found; null for goods that are no portal stone.</summary>
    public bool? WasPortalStoneFound(ResourceType stone) => stone switch
    {
        ResourceType.PortalStoneRed => _redPortalStoneWasFound,
        ResourceType.PortalStoneGreen => _greenPortalStoneWasFound,
        ResourceType.PortalStoneBlue => _bluePortalStoneWasFound,
        _ => null,
    };

    /// <summary>Raises the level of the fisher. It never falls.</summary>
    public void UnlockFisherLevel(int level) => FisherLevel = Math.Max(FisherLevel, level);

    /// <summary>Notes that the player is at this place now.</summary>
    public void UpdateLastIslandOnlineTime(string location) => _localionOnlineTimes[location] = Now;

    /// <summary>Seconds since the player was at a place; 0 if he was never there.</summary>
    public float GetIslandOnlineTime(string location) =>
        _localionOnlineTimes.TryGetValue(location, out var time) ? (float)Math.Max(0, (Now - time).TotalSeconds) : 0;

    private void SetPortalStone(ref bool wasFound, bool value, ResourceType stone)
    {
        if (wasFound == value)
            return;
        wasFound = value;
        if (value)
            Around.PortalStoneWasFound(stone);
        PortalStoneWasFound?.Invoke(stone);
    }
}
