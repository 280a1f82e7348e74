namespace Tidemark.Game;

/// <summary>The value of an upgrade at its present level, with its boosts.</summary>
internal class BoostAndUpgradeValueContainer(UpgradeType upgrade, StatType boost) : BaseBoostValueContainer(boost)
{
    protected IUpgradeDescriptor? UpgradeDescriptor { get; private set; }

    protected override float InitialValue => Math.Max(MinValue, UpgradeDescriptor!.GetCurrentLevelValue());
    protected virtual float MinValue => 0;

    // The value is 0 for a tool that the hero does not have yet. A boost must not give it to him.
    protected override bool IsBoosted => InitialValue > 0;

    public override void Initialize()
    {
        UpgradeDescriptor?.UpgradeApplied -= Update;
        UpgradeDescriptor = GameSettings.Instance.GetUpgradeDescriptor(upgrade);
        UpgradeDescriptor.UpgradeApplied += Update;
        base.Initialize();
    }
}
