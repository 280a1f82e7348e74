using System.Numerics;

namespace Tidemark.Game;

/// <summary>An upgrade's value that also grows with the hero's level.</summary>
internal abstract class ProgressBoostAndUpgradeValueContainer(UpgradeType upgrade, StatType boost) : BoostAndUpgradeValueContainer(upgrade, boost)
{
    protected override float InitialValue => base.InitialValue + ProgressValue;

    protected abstract float ProgressValue { get; }

    public override void Initialize()
    {
        Save.PlayerXPUpdated -= OnPlayerXPUpdated;
        Save.PlayerXPUpdated += OnPlayerXPUpdated;
        base.Initialize();
    }

    private void OnPlayerXPUpdated(int xp, int previousLevel, int level, Vector3? source)
    {
        if (level != previousLevel)
            Update();
    }
}
