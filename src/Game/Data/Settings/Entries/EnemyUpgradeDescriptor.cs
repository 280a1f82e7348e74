namespace Tidemark.Game;

/// <summary>How much stronger enemies and traps get with the enemy level.</summary>
public sealed class EnemyUpgradeDescriptor
{
    [Authored] private float _healthIncrementPower = 1;
    [Authored] private float _damageIncrementPower = 1;

    [field: Authored] public float HealthIncrement { get; set; } = 10;
    [field: Authored] public float DamageIncrement { get; set; } = 5;
    [field: Authored] public float HealthRestoreIncrement { get; set; } = 0.1f;

    public int LevelIndex =>
        GameSettings.Instance is { UseIntro: true } settings && GameSurroundings.Current.IsIntroScene
            ? settings.IntroEnemyLevel
            : GameSaveData.Instance?.EnemyLevelIndex ?? 0;

    /// <summary>The growth up to the present enemy level.</summary>
    public float CalculatePower(float value, float power) => MathF.Round(MathF.Pow(LevelIndex, power) * value);

    /// <param name="multiplier">How much faster this kind grows than others.</param>
    public float GetHealthIncrement(float multiplier) => CalculatePower(HealthIncrement * multiplier, _healthIncrementPower);

    /// <inheritdoc cref="GetHealthIncrement"/>
    public float GetDamageIncrement(float multiplier) => CalculatePower(DamageIncrement * multiplier, _damageIncrementPower);

    /// <inheritdoc cref="GetHealthIncrement"/>
    public float GetHealthRestoreIncrement(float multiplier) => CalculatePower(HealthRestoreIncrement * multiplier, _healthIncrementPower);
}
