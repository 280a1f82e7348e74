namespace Tidemark.Game;

/// <summary>Asks for all missions of an island of the map. It looks when it starts, for the player must travel to get there.</summary>
public sealed class CompleteIslandMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private int _islandNumber = 1;
    [Authored(Names = typeof(LevelNames))] private string _levelName = "";      // of one that is on no map

    public override int DescriptionTargetValue => _islandNumber + 1;

    public void PerformCondition() => CurrentValue = 1;

    protected override void OnInitialize()
    {
        var islands = GameSettings.Instance.IslandMapContainers;
        if (_levelName.Length > 0 ? Save.WasIslandCompleted(_levelName) : _islandNumber <= 1 || _islandNumber > islands.Count || Save.WasIslandCompleted(islands[_islandNumber - 1].LevelName))
            PerformCondition();
    }

    protected override void OnDeInitialize() { }
}
