namespace Tidemark.Game;

/// <summary>Asks for fallen foes of any kind. The save counts them, and begins anew with each mission of this kind.</summary>
public sealed class KillEnemiesMissionCondition : TallyMissionCondition
{
    private GameSaveData? _save;

    protected override int Total => Save.TutorialKillEnemiesCounter;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => Nearest.OpenCave ?? defaultTarget;

    protected override void OnInitialize()
    {
        _save = Save;
        _save.KillEnemiesTutorial = TutorialId;
        base.OnInitialize();
        _save.EnemyKilled += Count;
    }

    protected override void OnDeInitialize()
    {
        _save?.EnemyKilled -= Count;
        _save = null;
    }
}
