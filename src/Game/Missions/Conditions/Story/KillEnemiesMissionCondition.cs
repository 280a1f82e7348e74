namespace Tidemark.Game;

/// <summary>Asks the player to defeat foes of any kind.</summary>
public sealed class KillEnemiesMissionCondition : TallyMissionCondition
{
    protected override int Total => Save.TutorialKillEnemiesCounter;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => Nearest.OpenCave ?? defaultTarget;

    protected override void OnInitialize()
    {
        Save.KillEnemiesTutorial = TutorialId;
        base.OnInitialize();
        Save.EnemyKilled += Count;
    }

    protected override void OnDeInitialize() => Save.EnemyKilled -= Count;
}
