namespace Tidemark.Game;

/// <summary>Asks the player to get through the cave that keeps a part of the island closed.</summary>
public sealed class CompleteLockerCaveMissionCondition : MissionCondition
{
    [Authored(IsMain = true, Names = typeof(EntityNames))] private string _zoneId = "";

    private IslandEnemySetContainer? _setContainer;

    public override (int Done, int All)? BegunParts => CaveEnemySet.Instance is { Enemies.Count: > 0 } cave ? cave.Count : null;

    public override bool IsInCave => true;

    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        defaultTarget ?? IslandMissionsSet.Instance?.GetEnemySets(_zoneId).FirstOrDefault()?.Gate?.Transform;

    protected override void OnInitialize()
    {
        Save.CaveMissionActive = true;
        _setContainer = Save.GetIslandEnemySet(_zoneId);
        _setContainer.ZoneUnlocked += OnZoneUnlocked;
        OnZoneUnlocked(_setContainer);
    }

    protected override void OnDeInitialize()
    {
        _setContainer?.ZoneUnlocked -= OnZoneUnlocked;
        Save.CaveMissionActive = false;
        _setContainer = null;
    }

    private void OnZoneUnlocked(IslandEnemySetContainer set) => CurrentValue = set.Unlocked ? 1 : 0;
}
