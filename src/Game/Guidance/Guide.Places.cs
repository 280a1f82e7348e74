using System.Numerics;

namespace Tidemark.Game;

// Finds the next place to which the arrow leads.
public sealed partial class Guide
{
    private const float Away = 5;                           // metres that the hero must walk away from the arrow's goal before the arrow turns to any nearer place

    private GoodsErrand _errand = new();

    private ResourceType _sought;                           // the goods whose place the player has last asked to see
    private Transform? _pickup;                             // goods beside the way; the hero picks them up first
    private Transform? _next;                               // where the hero goes after the pickup
    private (Vector3 Goal, float Way) _nearest;             // how near the hero has come to the place under the arrow

    /// <summary>Where the hero goes before he turns to his task, such as to the door of his house.</summary>
    private Transform? WayOn => NextHeap ?? (MissionsManager.Instance?.CurrentMission is { IsInHome: true } ? null : HomeRoomSet.Instance?.HomeExitPose) ?? Nearest.WayThroughCave;

    private Transform? NextHeap => Task is { NeedsSweptRoom: true } ? HomeRoomSet.Instance?.NextHeap : null;

    /// <summary>Whether the hero's spare goods bring all the coins that his task lacks.</summary>
    private bool CanSellEnough => Task is { MissingCoins: var missing and > 0 } && Provisions.CountSpare().Coins >= missing;

    /// <summary>Whether the hero has work where he stands, so that no pickup calls him away.</summary>
    private bool IsBusyHere => IsAtSite && Brings(_site!) || Doings.Current.Hero is { ResourceCollector.IsAtSource: true };

    /// <summary>Called when the player has asked where he gets these goods. If his task needs them, the arrow now leads to them first.</summary>
    public void Seek(ResourceType type) => _sought = type;

    /// <summary>Whether the hero was led to this place and has walked away from it.</summary>
    public bool IsLeft(Transform place) => place.Position == _nearest.Goal && Nearest.MeasureWay(place.Position) > _nearest.Way + Away;

    /// <summary>Turns the arrow to the next place.</summary>
    private void Lead()
    {
        // After a camera flight, or when the bridge is built, the next place is needed at once.
        var now = World.Current.Clock.Time;
        if (_way is not { } way || now < _nextLook && way.IsShowing == _isShown && Bridge is not { IsFull: true })
            return;
        (_isShown, _nextLook) = (way.IsShowing, now + LookTime);
        NoteApproach();
        Bridge = way.FindBridge(Bridge);
        way.PointFurther();
        if (!_isRead && !_isShown && now >= _readAt)
            _isRead = _isStale = true;
        FirstSite = _isRead ? PricedBridge ?? Task!.FirstSite : null;
        if (_isShown)
            return;
        if (WayOn is { } wayOn)
        {
            way.LeadFirstTo(FindPickup() ?? wayOn, isNowhere: false);
            // If the mission has no place in this level, the arrow does not appear by itself.
            way.TryShowHints();
            return;
        }
        var market = AsksForRoom || CanSellEnough ? NotEnough.Market : null;
        if (market is not null || AsksForRoom)
            (_pickup, _next) = (null, null);
        // If the player needs room and the island has no market, no place helps: he has to look into his backpack.
        way.LeadFirstTo(market ?? (AsksForRoom ? null : FindNextPlace()), AsksForRoom && market is null);
    }

    private void NoteApproach()
    {
        if (World.Current.Find<HintArrow>() is { Goal: var goal } && Nearest.MeasureWay(goal) is var way && (goal != _nearest.Goal || way < _nearest.Way))
            _nearest = (goal, way);
    }

    /// <summary>Where the hero gets what is still lacking; none when he shall go to the site.</summary>
    private Transform? FindNextPlace()
    {
        FindSite();
        // A pickup a few steps aside does not change where the hero goes after it.
        return FindPickup() ?? (_next = FindSource(_next.IsAlive() ? _next : null));
    }

    /// <summary>Goods beside the way. A hero who is sent to the site does not turn back for them.</summary>
    private Transform? FindPickup() => _pickup = IsBusyHere || SendsThere ? null : Nearest.Pickup(_pickup);

    /// <param name="present">The place to which the hero is on his way.</param>
    private Transform? FindSource(Transform? present)
    {
        if (Task!.WantedSite is { LockedByBlueprint: true } monument && Nearest.LeftFossil(monument.ProductId) is { } fossil)
            return fossil;
        // The hero goes to the site if the card sends him there, or to learn there what is missing.
        if ((Price.Count > 0 ? !CountsGoods || Advice != Advice.None : !_wasAtSite || _site is null) || present is null && IsAtSite && Brings(_site!))
            return null;
        if (!HasRoomForSome())
            return FindRoomMaker() is var (first, count) ? _errand.FindNextPlace(first, count, present) : null;
        // A mill to which the hero is on his way gets all that it can use, even of goods that the site still needs.
        if (present?.GetComponentInParent<BaseResourceProcessingFactory>() is { } supplied && MillWork.FindSupply(supplied, CountLacking(supplied.TargetResourceType), present) == present)
            return present;
        // A hero with an animal in his arms has no free hands, so the farm comes first.
        if (Doings.Current.Hero?.ResourceCollector.AnimalInArms is { } animal && FarmWork.FindNeedy(animal) is { } farm)
            return _errand.FindNextPlace(farm, CountLacking(farm.TargetResourceType), present);
        return FindPart(present);
    }

    /// <summary>The next place for one of the missing goods.</summary>
    private Transform? FindPart(Transform? present)
    {
        (BaseProcessingFactory Factory, int Count)? maker = null;
        foreach (var part in Goods.OrderBy(part => part.Type != _sought))
        {
            var lacking = CountLacking(part.Type);
            if ((PricedBridge is null ? Math.Max(lacking, Needs.Of(part.Type).ToFetch) : lacking) is not (var wanted and > 0))
                continue;
            if (Nearest.Goods(part.Type) is not null)
            {
                // While the hero pays, the site may take more in a moment, so he is not sent away yet.
                var place = present is null && IsPaying ? null : _errand.FindGoods(part.Type, 1, Bag.GetResource(part.Type) + wanted, present);
                if (place is not null || lacking > 0)
                    return place;
                // The hero has enough of these goods for the site, and can fetch none for a mill now.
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

    /// <summary>A mill to which the hero can bring raw goods to make room in his backpack.</summary>
    private (BaseResourceProcessingFactory Mill, int Lacking)? FindRoomMaker()
    {
        foreach (var part in Goods)
        {
            if (CountLacking(part.Type) is var lacking and > 0 && Mills.Find(part.Type) is { } mill && MillWork.MakesRoom(mill, lacking))
                return (mill, lacking);
        }
        return null;
    }
}
