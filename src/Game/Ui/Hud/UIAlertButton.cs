namespace Tidemark.Game;

/// <summary>Shows its warning while there are enemies.</summary>
public sealed class UIAlertButton : Component
{
    [Authored] private SceneObject _icon = null!;

    protected override void OnEnabled()
    {
        Enemy.EnemyCountChanged += UpdateIcon;
        UpdateIcon();
    }

    protected override void OnDisabled() => Enemy.EnemyCountChanged -= UpdateIcon;

    private void UpdateIcon() => _icon.SetActive(Enemy.ActiveEnemies.Count > 0);
}
