namespace Tidemark.Game;

/// <summary>Asks for fallen foes of any kind. The save counts them while such a mission is the last of its kind.</summary>
public sealed class KillEnemiesMissionCondition : MissionCondition
{
    private GameSaveData? _save;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => Nearest.OpenCave ?? defaultTarget;

    protected override void OnInitialize()
    {
        _save = Save;
        _save.EnemyKilled += Count;
        _save.KillEnemiesTutorial = TutorialId;
        Count();
    }

    protected override void OnDeInitialize()
    {
        _save?.EnemyKilled -= Count;
        _save = null;
    }

    private void Count() => CurrentValue = Math.Max(CurrentValue, _save!.TutorialKillEnemiesCounter);
}
