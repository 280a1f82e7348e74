namespace Tidemark.Game;

/// <summary>Shows a warning while there are enemies. Not behind a cave's beaten boss: the way leads on there, and not back to foes left alone.</summary>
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
