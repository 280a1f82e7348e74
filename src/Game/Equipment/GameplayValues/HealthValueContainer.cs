namespace Tidemark.Game;

/// <summary>The hero's health when nothing has hurt him.</summary>
internal sealed class HealthValueContainer() : ProgressBoostAndUpgradeValueContainer(UpgradeType.PlayerHealth, StatType.HealthBonus)
{
    protected override float MinValue => UpgradeDescriptor!.GetValue(1);
    protected override float ProgressValue => GameSettings.Instance.GetPlayerProgressBoost().HealthIncrement;
}
