namespace Tidemark.Game;

/// <summary>Drops another kind of thing at each visit.</summary>
public sealed class TestDrops : ResourceCollectorTrigger
{
    private const int Experience = 10;
    private const string Product = "Forge";

    [Authored(IsMain = true)] private DropSource _source = null!;

    private int _visits;

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        Action[] drops =
        [
            () => _source.DropItem(GameSettings.DefaultWeaponID), () => _source.DropToolOffer(nameof(UpgradeType.Pickaxe)), () => _source.DropXP(Experience),
            _source.DropHealth, () => _source.DropBlueprint(Product), () => _source.DropResource(nameof(ResourceType.Wood)), _source.DropFromHole,
        ];
        drops[_visits++ % drops.Length]();
    }
}
