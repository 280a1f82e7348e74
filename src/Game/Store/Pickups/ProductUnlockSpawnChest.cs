namespace Tidemark.Game;

/// <summary>May let a chest jump out when a site has been paid.</summary>
public sealed class ProductUnlockSpawnChest : Component
{
    private const string Placement = "product_unlock_spawn_chest";
    private const float Delay = 2.2f;                   // seconds until the building or the land has risen

    [Authored(IsMain = true)] private LimitedResourceReceiver? _resourceReceiver;
    [Authored] private int _chance;                     // in percent, from the settings
    [Authored] private List<GameSettings.ResourceSet> _gifts = [];      // what the chest gives besides its usual content

    protected override void OnCreated()
    {
        _chance = GameSettings.Instance.GetOfferDropChance(OfferResourceType.Chest);
        _resourceReceiver?.Full += OnFull;
    }

    protected override void OnStarted()
    {
        if (_resourceReceiver is { } site && GameSaveData.Current.HasClosedChest(site.Id))
            StartRoutine(Drop(site.Id));
    }

    private void OnFull()
    {
        if (World.Random.Value() * 100 > _chance)
            return;
        GameSaveData.Current.AddClosedChest(_resourceReceiver!.Id);
        StartRoutine(Drop(_resourceReceiver.Id));
    }

    private IEnumerator<Wait> Drop(string site)
    {
        yield return Wait.Seconds(Delay);
        yield return Wait.Until(static () => Eye.IsFree(MomentRank.Built, Attention.Elsewhere));
        var chest = OfferResource.Create(OfferResourceType.Chest, UpgradeType.None, Transform.Position, Placement);
        chest.Opened += () =>
        {
            GameSaveData.Current.RemoveClosedChest(site);
            foreach (var gift in _gifts)
                Resource.CreateSet(gift.Type, Transform.Position, gift.Count, ResourceBehaviourType.Owed, Placement);
        };
    }
}
