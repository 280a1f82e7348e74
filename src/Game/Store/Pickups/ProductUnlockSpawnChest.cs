namespace Tidemark.Game;

/// <summary>Lets a chest jump out when a site has been paid.</summary>
public sealed class ProductUnlockSpawnChest : Component
{
    private const float Delay = 1;                      // seconds, while the new thing rises

    [Authored(IsMain = true)] private LimitedResourceReceiver? _resourceReceiver;
    [Authored] private int _chance;                     // in percent, from the settings

    protected override void OnCreated()
    {
        _chance = GameSettings.Instance.GetOfferDropChance(OfferResourceType.Chest);
        _resourceReceiver?.Full += () => StartRoutine(Drop());
    }

    private IEnumerator<Wait> Drop()
    {
        yield return Wait.Seconds(Delay);
        if (World.Random.Value() * 100 <= _chance)
            OfferResource.Create(OfferResourceType.Chest, UpgradeType.None, Transform.Position, "product_unlock_spawn_chest");
    }
}
