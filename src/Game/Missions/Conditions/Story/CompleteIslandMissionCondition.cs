namespace Tidemark.Game;

/// <summary>Asks the player to complete all missions of another island. That is checked when he comes back from there.</summary>
public sealed class CompleteIslandMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private int _islandNumber = 1;
    [Authored(Names = typeof(LevelNames))] private string _levelName = "";      // used instead of the number, if the level is not on the map of the islands

    private (int Done, int All)? _missions;

    public override int DescriptionTargetValue => _islandNumber + 1;

    /// <summary>The missions of the island, so that a player who leaves early sees that some are still missing.</summary>
    public override (int Done, int All)? BegunParts => _missions;

    public void PerformCondition() => CurrentValue = 1;

    protected override void OnInitialize()
    {
        var islands = GameSettings.Instance.IslandMapContainers;
        if (_levelName.Length > 0 ? Save.WasIslandCompleted(_levelName) : _islandNumber <= 1 || _islandNumber > islands.Count || Save.WasIslandCompleted(islands[_islandNumber - 1].LevelName))
            PerformCondition();
        // To complete an island of the map, the player has to complete all before it, too. So it would mislead him to count the missions of this island alone.
        _missions = _levelName.Length > 0 ? CountMissions() : null;
    }

    protected override void OnDeInitialize() { }

    private (int Done, int All)? CountMissions()
    {
        var missions = GameSettings.Instance.GetMissionsListFor(_levelName)?.Missions.Except(GameSettings.Instance.DisabledTutorials).ToList();
        return missions is { Count: > 0 } ? (missions.Count(Save.WasTutorialCompleted), missions.Count) : null;
    }
}
