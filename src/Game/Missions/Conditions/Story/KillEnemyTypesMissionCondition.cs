namespace Tidemark.Game;

/// <summary>Asks for fallen foes of certain kinds.</summary>
public sealed class KillEnemyTypesMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private AIEnemyType[] _enemyTypes = [];
    [Authored] private bool _defaultCameraTarget;           // they live where the link says, not in caves

    private GameSaveData? _save;

    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        _defaultCameraTarget || IslandMissionsSet.Instance is null ? defaultTarget : Nearest.OpenCave ?? Location.Instance?.PlayerCharacter?.Transform;

    protected override void OnInitialize()
    {
        _save = Save;
        _save.KillEnemyTypesTutorial = TutorialId;
        _save.EnemyKilled += Count;
        Count();
    }

    protected override void OnDeInitialize()
    {
        _save?.EnemyKilled -= Count;
        _save = null;
    }

    private void Count() => CurrentValue = _save!.GetTutorialEnemyKilledCount(_enemyTypes);
}
