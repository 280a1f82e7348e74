namespace Tidemark.Game;

/// <summary>Shows a warning while there are enemies. It goes when the boss of a cave is beaten: the way leads on from there, not back to the foes that are left.</summary>
public sealed class UIAlertButton : Component
{
    [Authored] private SceneObject _icon = null!;

    private GameSaveData? _save;

    protected override void OnEnabled()
    {
        _save = GameSaveData.Instance;
        _save?.BossKilled += UpdateIcon;
        Enemy.EnemyCountChanged += UpdateIcon;
        UpdateIcon();
    }

    protected override void OnDisabled()
    {
        _save?.BossKilled -= UpdateIcon;
        Enemy.EnemyCountChanged -= UpdateIcon;
    }

    private void UpdateIcon() => _icon.SetActive(Enemy.ActiveEnemies.Count > 0 && CaveEnemySet.Instance is not { IsBossBeaten: true });
}
