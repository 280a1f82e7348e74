namespace Tidemark.Game;

// Sets the levels of the islands, the hero and his enemies, and how much stronger the enemies get with each level.
public sealed partial class GameplayConsoleWindow
{
    private IntInputField _commonLevel = null!;
    private IntInputField _playerLevel = null!;
    private IntInputField _enemyLevel = null!;
    private FloatInputField _healthIncrement = null!;
    private FloatInputField _damageIncrement = null!;
    private FloatInputField _healthRestoreIncrement = null!;

    private static EnemyUpgradeDescriptor EnemyGrowth => Settings.GetEnemyUpgradeDescriptor();

    private void AddLevels()
    {
        _commonLevel = AddNumber(new IntInputField(), "Common Level", _ => ApplyCommonLevel());
        _playerLevel = AddNumber(new IntInputField(), "Player Level", static field => Save.SetPlayerXP(Settings.GetXPForPlayerLevel(Math.Max(0, field.Value - 1))));
        _enemyLevel = AddNumber(new IntInputField(), "Enemy Level", static field => Save.EnemyLevelIndex = field.Value - 1);
    }

    private void AddEnemies()
    {
        _healthIncrement = AddNumber(new FloatInputField(), "Enemy Health Increment", static field => EnemyGrowth.HealthIncrement = field.Value);
        _damageIncrement = AddNumber(new FloatInputField(), "Enemy Damage Increment", static field => EnemyGrowth.DamageIncrement = field.Value);
        _healthRestoreIncrement = AddNumber(new FloatInputField(), "Enemy Health Restore Increment", static field => EnemyGrowth.HealthRestoreIncrement = field.Value);
    }

    private void RefreshLevels()
    {
        _commonLevel.Value = Save.XPLevel;
        _playerLevel.Value = Save.PlayerXPLevel;
        _enemyLevel.Value = Save.EnemyLevelIndex + 1;
    }

    private void RefreshEnemies()
    {
        _healthIncrement.Value = EnemyGrowth.HealthIncrement;
        _damageIncrement.Value = EnemyGrowth.DamageIncrement;
        _healthRestoreIncrement.Value = EnemyGrowth.HealthRestoreIncrement;
    }

    private void ApplyCommonLevel() => Save.XP = Settings.GetXPForLevel(Math.Max(0, _commonLevel.Value - 1));

    private T AddNumber<T>(T field, string title, Action<T> apply) where T : IConsoleWidget, ILayoutWidthApi
    {
        var row = this.AddPropertyLayout(title);
        row.AddWidget(field.SetFlexibleWidth(1));
        row.AddButton("Apply").SetFixedWidth(ApplyWidth).AddClickHandler(_ => apply(field));
        return field;
    }
}
