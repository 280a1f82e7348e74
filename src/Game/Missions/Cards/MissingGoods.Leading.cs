namespace Tidemark.Game;

// The way to what is lacking.
public sealed partial class MissingGoods
{
    private const float Rest = 0.5f;                        // seconds that he stands at the site and gives nothing

    private readonly GoodsErrand _errand = new();
    private LimitedResourceReceiverBase? _site;             // the first one at which he pays; found now and then, as that takes time
    private bool _isAtSite;                                 // other sites on his way don't count
    private bool _wasAtSite;                                // since the mission began, and gave what he had
    private double _changedAt;                              // when he last came there or left, or had more or less of anything
    private ResourceType _sought;                           // what he last let himself be shown
    private Transform? _pickup;                             // to which he turns aside
    private Transform? _next;                               // where he goes after that

    /// <summary>The camera has shown him where to get that, so he goes there first.</summary>
    public void Seek(ResourceType type) => _sought = type;

    /// <summary>
    /// Where he gets what is still lacking: first what lies beside him, then what can be gathered, then what others make. None when he
    /// has enough for the way to the site.
    /// </summary>
    /// <param name="present">The place to which he is on his way. Who only runs across the site goes on to it.</param>
    public Transform? FindNextPlace(Transform? present)
    {
        if (_condition is null)
            return null;
        // The card may count something else since a moment ago.
        CatchUp();
        // A few steps aside change nothing about where he was going.
        if (present is null || present != _pickup)
            _next = present;
        FindSite();
        // The card may send him off with what he has: one more piece that fits in is no reason to turn back.
        _pickup = IsBusyHere || SendsThere ? null : Nearest.Pickup(present);
        return _pickup ?? (_next = FindSource(_next));
    }

    /// <summary>He gives what he has brought, or fells a tree that has more for him.</summary>
    private bool IsBusyHere => _site is { Targets.Count: > 0 } site && HasGoodsFor(site.ResourceSets) || Airspace.Current.Hero is { ResourceCollector.IsAtSource: true };

    /// <summary>He stands at the site, which may take more in a moment, or only runs across it.</summary>
    private bool HasJustPaid => _isAtSite && World.Clock.Time <= _changedAt + Rest;

    private Transform? FindSource(Transform? present)
    {
        (BaseProcessingFactory Factory, int Count)? maker = null;
        if (_condition!.WantedSite is { LockedByBlueprint: true } monument && Nearest.LeftFossil(monument.ProductId) is { } fossil)
            return fossil;
        // What the card doesn't count he learns at the site.
        var price = Price;
        if (!(price.Count > 0 ? OnlyCounts : _wasAtSite && _site is not null))
            return null;
        if (price.Count == 0)
            price = _site!.ResourceSets;
        // What he has brought he gives before he goes on.
        if (_isAtSite && present is null && HasGoodsFor(price))
            return null;
        if (!HasRoomForSome(price))
            return FindRoomMaker(price) is var (first, lacking) ? _errand.FindNextPlace(first, lacking, present) : null;
        if (IsSupplying(present))
            return present;
        // With an animal in his arms he can gather nothing.
        if (Airspace.Current.Hero?.ResourceCollector.AnimalInArms is { } animal && FarmWork.FindNeedy(animal) is { } farm)
            return _errand.FindNextPlace(farm, CountMissing(farm.TargetResourceType), present);
        foreach (var part in price.OrderBy(part => part.Type != _sought))
        {
            var missing = CountMissing(part.Type);
            if ((PricedBridge is null ? Math.Max(missing, MissionsManager.CountToFetch(part.Type)) : missing) is not (var wanted and > 0))
                continue;
            if (IsFoundHere(part.Type))
            {
                var place = !HasJustPaid || present is not null ? _errand.FindGoods(part.Type, 1, CountOwned(part.Type) + wanted, present) : null;
                if (place is not null || missing > 0)
                    return place;
                // For the mill he has too little, but no more grows here now.
                continue;
            }
            if (Nearest.Factory(part.Type) is not { } factory)
                return null;
            maker ??= (factory, missing);
            if (part.Type == _sought)
                break;
        }
        return maker is var (mill, count) ? _errand.FindNextPlace(mill, count, present) : null;
    }

    /// <summary>What he carries is worth the coins that he lacks.</summary>
    public bool CanSellEnough => _condition is { MissingCoins: var missing and > 0 } && Provisions.CountSpare().Coins >= missing;

    private static bool IsFoundHere(ResourceType type) => Nearest.ResourceEmitter(type, includeNonReady: true) is { SceneObject.IsActiveInHierarchy: true }
        || Nearest.School(type) is not null || Nearest.Game(type, null) is not null || Nearest.GemMine(type) is not null;

    private void FindSite() => _site = Bridge ?? _condition?.NextSite;

    /// <summary>A mill gets all that it needs of what he has brought, also where he fetches some again afterwards.</summary>
    private bool IsSupplying(Transform? present) => present.IsAlive() && present.GetComponentInParent<ResourceProcessingFactory>() is { } mill
        && mill.FindSupply(CountMissing(mill.TargetResourceType), present) == present;

    /// <summary>Who ran on over the site before it could take anything is still sent to it.</summary>
    private bool HasGoodsFor(IReadOnlyList<GameSettings.ResourceSet> price)
    {
        for (var i = 0; i < price.Count; i++)
        {
            if (Math.Min(CountLeft(price[i].Type), CountOwned(price[i].Type)) > 0)
                return true;
        }
        return false;
    }

    /// <summary>Who carries enough of what a part is made of gets rid of that where it is made.</summary>
    private (BaseProcessingFactory Factory, int Lacking)? FindRoomMaker(IReadOnlyList<GameSettings.ResourceSet> price)
    {
        foreach (var part in price)
        {
            if (CountMissing(part.Type) is var missing and > 0 && Nearest.Factory(part.Type) is { } factory && factory.MakesRoomFor(missing))
                return (factory, missing);
        }
        return null;
    }
}
