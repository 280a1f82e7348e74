namespace Tidemark.Game;

// The way to what he needs first.
public sealed partial class Guide
{
    private GoodsErrand _errand = new();

    private ResourceType _sought;                           // what he last let himself be shown
    private Transform? _pickup;                             // to which he turns aside
    private Transform? _next;                               // where he goes after that

    /// <summary>What he carries is worth the coins that he lacks.</summary>
    private bool CanSellEnough => Task is { MissingCoins: var missing and > 0 } && Provisions.CountSpare().Coins >= missing;

    /// <summary>He gives what he has brought, or fells a tree that has more for him.</summary>
    private bool IsBusyHere => IsAtSite && Brings(_site!) || Doings.Current.Hero is { ResourceCollector.IsAtSource: true };

    /// <summary>The camera has shown him where to get that, so he goes there first, and the arrow does not call him back.</summary>
    public void Seek(ResourceType type) => _sought = type;

    /// <summary>A site that still takes a stone or two makes no room; who buys does. And what it lacks is found elsewhere.</summary>
    private void Lead()
    {
        // As soon as he has seen the place he is sent on: nobody shall walk there for nothing. And what is built gives its name and number back.
        var now = World.Current.Clock.Time;
        if (_way is not { } way || now < _nextLook && way.IsShowing == _isShown && Bridge is not { IsFull: true })
            return;
        (_isShown, _nextLook) = (way.IsShowing, now + LookTime);
        Bridge = way.FindBridge(Bridge);
        way.PointFurther();
        if (!_isRead && !_isShown && now >= _readAt)
            _isRead = _isStale = true;
        FirstSite = _isRead ? PricedBridge ?? Task!.FirstSite : null;
        if (_isShown)
            return;
        var market = AsksForRoom || CanSellEnough ? NotEnough.Market : null;
        if (market is not null || AsksForRoom)
            (_pickup, _next) = (null, null);
        // Where nobody buys he has to look into his backpack, and no place helps him.
        way.LeadFirstTo(market ?? (AsksForRoom ? null : FindNextPlace()), AsksForRoom && market is null);
    }

    /// <summary>
    /// Where he gets what is still lacking: first what lies beside him, then what can be gathered, then what others make. None when he
    /// has enough for the way to the site.
    /// </summary>
    private Transform? FindNextPlace()
    {
        FindSite();
        // The card may send him off with what he has: one more piece that fits in is no reason to turn back. And a few steps aside change nothing about where he was going.
        _pickup = IsBusyHere || SendsThere ? null : Nearest.Pickup(_pickup);
        return _pickup ?? (_next = FindSource(_next.IsAlive() ? _next : null));
    }

    /// <param name="present">The place to which he is on his way. Who only runs across the site goes on to it.</param>
    private Transform? FindSource(Transform? present)
    {
        if (Task!.WantedSite is { LockedByBlueprint: true } monument && Nearest.LeftFossil(monument.ProductId) is { } fossil)
            return fossil;
        // What the card doesn't count he learns at the site. What he has brought he gives before he goes on.
        if ((Price.Count > 0 ? !CountsGoods || Advice != Advice.None : !_wasAtSite || _site is null) || present is null && IsAtSite && Brings(_site!))
            return null;
        if (!HasRoomForSome())
            return FindRoomMaker() is var (first, count) ? _errand.FindNextPlace(first, count, present) : null;
        // A mill gets all that it needs of what he has brought, also where he fetches some again afterwards.
        if (present?.GetComponentInParent<ResourceProcessingFactory>() is { } supplied && supplied.FindSupply(CountLacking(supplied.TargetResourceType), present) == present)
            return present;
        // With an animal in his arms he can gather nothing.
        if (Doings.Current.Hero?.ResourceCollector.AnimalInArms is { } animal && FarmWork.FindNeedy(animal) is { } farm)
            return _errand.FindNextPlace(farm, CountLacking(farm.TargetResourceType), present);
        return FindPart(present);
    }

    /// <summary>What grows or runs here comes before what is made, and what he was shown before all.</summary>
    private Transform? FindPart(Transform? present)
    {
        (BaseProcessingFactory Factory, int Count)? maker = null;
        foreach (var part in Goods.OrderBy(part => part.Type != _sought))
        {
            var lacking = CountLacking(part.Type);
            if ((PricedBridge is null ? Math.Max(lacking, Needs.Of(part.Type).ToFetch) : lacking) is not (var wanted and > 0))
                continue;
            if (IsFoundHere(part.Type))
            {
                // The site may take more in a moment.
                var place = present is null && IsPaying ? null : _errand.FindGoods(part.Type, 1, Bag.GetResource(part.Type) + wanted, present);
                if (place is not null || lacking > 0)
                    return place;
                // For the mill he has too little, but no more grows here now.
                continue;
            }
            if (Nearest.Factory(part.Type) is not { } factory)
                return null;
            maker ??= (factory, lacking);
            if (part.Type == _sought)
                break;
        }
        return maker is var (mill, count) ? _errand.FindNextPlace(mill, count, present) : null;
    }

    private bool IsPaying => IsAtSite && Doings.Current.Hero?.ResourceCollector.IsPaying(_site!) == true;

    private static bool IsFoundHere(ResourceType type) => Nearest.ResourceEmitter(type, includeNonReady: true) is { SceneObject.IsActiveInHierarchy: true }
        || Nearest.School(type) is not null || Nearest.Game(type, null) is not null || Nearest.GemMine(type) is not null;

    /// <summary>Who carries enough of what a part is made of gets rid of that where it is made.</summary>
    private (BaseProcessingFactory Factory, int Lacking)? FindRoomMaker()
    {
        foreach (var part in Goods)
        {
            if (CountLacking(part.Type) is var lacking and > 0 && Nearest.Factory(part.Type) is { } factory && factory.MakesRoomFor(lacking))
                return (factory, lacking);
        }
        return null;
    }
}
