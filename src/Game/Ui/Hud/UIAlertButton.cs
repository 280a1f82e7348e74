namespace Tidemark.Game;

/// <summary>Warns of enemies. When the boss of a cave is beaten, the rest of them no longer matter.</summary>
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
