namespace Tidemark.Game;

/// <summary>Shows its warning while there are enemies. Behind a cave's beaten boss the way leads on, and not back to whom the hero has left alone.</summary>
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
