namespace Tidemark.Game;

/// <summary>How hard the hero strikes.</summary>
internal sealed class AttackPowerValueContainer() : ProgressBoostAndUpgradeValueContainer(UpgradeType.PlayerAttackPower, StatType.AttackPowerBonus)
{
    protected override float ProgressValue => GameSettings.Instance.GetPlayerProgressBoost().DamageIncrement;

    // A bought sword helps even before the hero has learned to fight.
    protected override bool IsBoosted => true;
}
