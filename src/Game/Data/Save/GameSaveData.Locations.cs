using System.Numerics;
using Newtonsoft.Json;

namespace Tidemark.Game;

// Where the player is.
public sealed partial class GameSaveData
{
    [JsonProperty] private string? _currentLocation;
    [JsonProperty] private string _lastIslandLocation = LevelName;
    [JsonProperty] private Dictionary<string, Vector3> _locationPositions = [];
    [JsonProperty] private Dictionary<string, int> _locationAnalyticsSteps = [];

    [JsonProperty("_introWasPassed")] public bool IntroWasPassed { get; set; }

    /// <summary>The level to load, such as an island, a cave or the home.</summary>
    public string CurrentLocation
    {
        get => string.IsNullOrEmpty(_currentLocation) ? _currentLocation = Settings.FirstScene : _currentLocation;
        set
        {
            if (_currentLocation == value)
                return;
            if (value != LevelName)
                Around.TrackExtraLevelStarted(value);
            if (!string.IsNullOrEmpty(_currentLocation) && _currentLocation != LevelName)
                Around.TrackExtraLevelCompleted(_currentLocation);
            _currentLocation = value;
            LastIslandLocation = value;
        }
    }

    /// <summary>The last island where the player was; the underground level counts as one. Caves and the home lead back to it.</summary>
    public string LastIslandLocation
    {
        get => _lastIslandLocation;
        set
        {
            if (_lastIslandLocation == value || !Settings.IsLocationIsland(value, orUnderground: true))
                return;
            _lastIslandLocation = value;
            SetIslandWasVisitedValue(value, true);
        }
    }

    /// <summary>While this is false, the player cannot choose where the ship sails.</summary>
    public bool IsDistantIslandsAvailable => LocationWasVisited(Settings.FarmIsland);

    /// <summary>Whether the player has been at a place, or has already paid for the trip.</summary>
    public bool LocationWasVisited(string location) => LocationWasReached(location) || GetIslandWasVisitedValue(location);

    /// <summary>Whether the player has been at a place.</summary>
    public bool LocationWasReached(string location) => _locationPositions.ContainsKey(location);

    /// <summary>Whether the ship may sail to an island again.</summary>
    public bool CanComeBackTo(string level) => level != Settings.PrincessIsland || !PrincessWasEscaped;

    /// <summary>Where the hero appears in the present level: mostly where he last stood.</summary>
    /// <param name="spawnPoint">Where the hero arrives on his first visit.</param>
    /// <param name="isFixed">Whether the hero arrives there on every visit.</param>
    public Vector3 GetCurrentPosition(Vector3 spawnPoint, bool isFixed)
    {
        if (!isFixed && _locationPositions.TryGetValue(CurrentLocation, out var position))
            return position;
        SetCurrentPosition(spawnPoint);
        return spawnPoint;
    }

    public void SetCurrentPosition(Vector3 position) => _locationPositions[CurrentLocation] = position;

    /// <summary>Moves the player from a cave or the home back to his island. In the prologue, he begins the present scene again.</summary>
    public void ResetCurrentIslandPosition()
    {
        if (!IntroWasPassed)
            _locationPositions.Remove(CurrentLocation);
        else if (!CurrentLocation.Contains(DistantIslandMask, StringComparison.Ordinal) && CurrentLocation != UndergroundLevelName)
            CurrentLocation = LastIslandLocation;
    }

    /// <summary>How many missions on an island the statistics have heard of.</summary>
    public int GetLocationAnalyticsStep(string location) => _locationAnalyticsSteps.GetValueOrDefault(location);
    public void SetLocationAnalyticsStep(string location, int step) => _locationAnalyticsSteps[location] = step;
}
