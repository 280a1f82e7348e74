namespace Tidemark.Game;

/// <summary>Asks the player to defeat foes of certain kinds. Foes that he defeated in a camp or an arena before the mission count, too.</summary>
public sealed class KillEnemyTypesMissionCondition : TallyMissionCondition
{
    [Authored(IsMain = true)] private AIEnemyType[] _enemyTypes = [];
    [Authored] private bool _defaultCameraTarget;           // the foes live where the mission's link points, not in caves


    protected override int Total => Save.GetTutorialEnemyKilledCount(_enemyTypes);
    protected override int Earlier =>
        (IslandMissionsSet.Instance?.EnemySets.Sum(set => set.CountFallen(_enemyTypes)) ?? 0) + _enemyTypes.Sum(type => Save.GetUncountedDeeds(GameSaveData.GetFoeDeed(type)));

    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        _defaultCameraTarget || IslandMissionsSet.Instance is null ? defaultTarget : Nearest.OpenCave ?? Location.Instance?.PlayerCharacter?.Transform;

    protected override void OnInitialize()
    {
        Save.KillEnemyTypesTutorial = TutorialId;
        base.OnInitialize();
        Save.EnemyKilled += Count;
    }

    protected override void OnDeInitialize()
    {
        Save.EnemyKilled -= Count;
        if (Save.WasTutorialCompleted(TutorialId))
        {
            // The next mission must not count the same foes of an arena again.
            foreach (var type in _enemyTypes)
                Save.CountDeeds(GameSaveData.GetFoeDeed(type), int.MaxValue);
        }
    }
}
