using System.Numerics;

namespace Tidemark.Game;

/// <summary>Finds out for which shop, gate or chest the hero has stopped, so that of two neighbours only one opens.</summary>
public sealed class Visit
{
    private const float HeraldShare = 0.7f;             // share of the waiting time after which a place shows its card even to a hero who has stopped for something else
    private const float MemoryTime = 5;                 // seconds; if the hero comes back later than this, it no longer counts that the player has closed the page
    private const float MiddleReach = 1.4f;             // metres from the middle of the ground of a place; a hero who comes back this near wants to see the closed page again
    private const float HeartReach = 0.6f;              // metres; a hero so near to the middle of a place means that place, not a rock or a button beside it
    private const float StepAway = 1;                   // metres; a hero who has gone farther since a chest opened or a site was paid has not stopped for that
    private const float LeastReturn = 0.7f;             // metres by which the hero must come nearer again to count as coming back to where the player closed a page
    private const float GoalReach = 1.5f;               // metres at most from a place to the goal of the arrow that leads there
    private const float ContactReach = 1.1f;            // metres; a hero so near to the middle of a place need not face it to be asked for a payment
    private const float GoalBeside = 3;                 // metres; a hero who stops so near to the arrow's goal, at the rim of another mat, may have come for that goal
    private const float RimWidth = 0.6f;                // metres from the edge of a place; a hero who waits so near need not face it
    private const float EdgeWidth = 0.05f;              // metres around an area that count as inside

    private readonly List<IPlace> _places = [];         // the places whose ground the hero touches
    private float _rest;                                // seconds for which the hero has stood at the same place without doing anything else
    private IPlace? _opened;                            // the place that has opened last
    private IPlace? _host;                              // the place whose page is open, until the hero leaves it
    private IUIScreen? _page;                           // the page that a place has opened last, until the page has closed
    private IPlace? _closed;                            // the place whose page the player has closed last
    private double _closedAt = double.NegativeInfinity;
    private Vector3 _closedFrom;                        // where the hero stood at that time
    private float _farthest;                            // metres from there to the farthest point at which he has been since
    private Mission? _task;                             // the mission at the time when the player last closed a page
    private Vector3? _deedPlace;                        // where the hero stood when a chest opened, a site was paid or the like; null once that is over
    private bool _isHeldUp;                             // the hero has stopped for something else, or a place has opened to him, and he has not moved since
    private bool _isOffered;                            // a button has offered the hero something, and he has not moved since

    public static Visit Current => World.Current.State<Visit>();

    /// <summary>The place that the hero means, or seems to.</summary>
    public IPlace? Place { get; private set; }

    /// <summary>How surely the hero means <see cref="Place"/>, from 0 to 1.</summary>
    public float Sureness { get; private set; }

    /// <summary>Whether something else than <see cref="Place"/> keeps the hero busy, such as a rock or a speaker beside it, or he has seen the place already.</summary>
    public bool IsHeldUp => _isHeldUp || Eye.IsOn(Attention.Talk | Attention.Feast);

    /// <summary>Whether the hero is at a place that opens if he stays there.</summary>
    public bool IsExpecting => Place is not null && !IsHeldUp;

    private static bool IsPulling => Joystick.Instance is { } stick && stick.Direction != Vector2.Zero;

    /// <summary>Whether the mission has changed since the player closed a page. The new mission may need the same page.</summary>
    private bool HasNewTask => MissionsManager.Instance?.CurrentMission != _task;

    /// <summary>Whether the arrow leads to a place, and not to a tree or a rock beside it. False while a reward or a greater moment is celebrated.</summary>
    public static bool IsGoal(Transform place) => Eye.IsFree(MomentRank.Claim) && HasGoalNear(place, GoalReach) && World.Current.Find<HintArrow>() is not { IsOverSource: true };

    /// <summary>Whether the arrow points to something near a place. Always true in the prologue, which has no arrow.</summary>
    /// <param name="reach">Metres from the place to the arrow's goal, at most.</param>
    public static bool HasGoalNear(Transform place, float reach) => GameSurroundings.Current.IsIntroScene
        || World.Current.Find<HintArrowFactory>()?.ActiveProducts is [var arrow, ..] && Vector3.Distance(arrow.Goal, place.Position) < reach;

    /// <summary>
    /// Whether the hero has come for a place, so that it can ask him for a payment. If the arrow leads there, he has. Otherwise he first has to rest if he has worked there.
    /// If a button has offered him something else since he stopped, he has to stand in the middle of the place.
    /// </summary>
    /// <param name="wasRefused">Whether the player has seen the offer and did not want it. The hero then has to stand before it and look at it.</param>
    public static bool IsSought(ResourceCollector visitor, Transform place, bool wasRefused = false)
    {
        if (!Eye.IsFree(Attention.Fight))
            return false;
        if (IsGoal(place) || FocusFrame.IsWavingOn && Eye.IsFree(Attention.Offer))
            return true;
        if (visitor.HasWorkedHere && visitor.RestTime < Intent.Staying)
            return false;
        var way = (place.Position - visitor.Transform.Position) with { Y = 0 };
        var (isNear, isFaced) = (way.Length() < ContactReach, visitor.Faces(way));
        return way.Length() < HeartReach || !Current._isOffered && Eye.IsFree(Attention.Offer) && (wasRefused ? isNear && isFaced : isNear || isFaced);
    }

    /// <summary>Whether the hero stands on the ground of a place, and does not only touch it.</summary>
    public static bool IsOn(ResourceCollector visitor, Component place) => place.GetComponent<Collider>() is not { } area || GetWay(visitor, area).Length() < EdgeWidth;

    /// <summary>The way to the ground of a place; zero when the hero stands on it.</summary>
    /// <param name="step">A step that the hero is about to take. The way begins where this step ends.</param>
    public static Vector3 GetWay(ResourceCollector visitor, Collider area, Vector3 step = default)
    {
        var shin = visitor.Transform.Position + step + new Vector3(0, 0.5f, 0);
        return (area.ClosestPoint(shin) - shin) with { Y = 0 };
    }

    /// <summary>To be called when the hero touches the ground of a place. A place that appears under his feet is not what he has come for.</summary>
    public void Enter(IPlace place, ResourceCollector visitor)
    {
        if (_places.Contains(place))
            return;
        _places.Add(place);
        _isHeldUp |= visitor.StandTime > Intent.Stopped && IsOn(visitor, place.Transform);
        if (place == _closed && World.Current.Clock.Time > _closedAt + MemoryTime)
            _closed = null;
    }

    public void Leave(IPlace place) => _places.Remove(place);

    public bool IsTouching(IPlace place) => _places.Contains(place);

    /// <summary>To be called when the page of a place has opened. The page closes when the hero goes away.</summary>
    public void Follow(IPlace place, IUIScreen page) => (_host, _page) = (place, page);

    /// <summary>To be called when the player still steers the hero although this page has come: the hero has only paused at the place. If the arrow leads there, the page stays.</summary>
    public void WalkOn(object page)
    {
        if (page != _page || _host is null or { IsGoal: true })
            return;
        // The player has refused nothing, so the place opens again if the hero stops there.
        _host = null;
        (page as IGameplayScreen)?.Close();
    }

    /// <summary>To be called when the player has refused what the last place asked him. For places with a page, <see cref="Follow"/> is enough.</summary>
    public void Refuse() => NoteClosed(_opened);

    /// <summary>Whether the hero stands on the ground of a place that can open, and that the player has not just closed.</summary>
    public bool IsAtPlace(ResourceCollector visitor) => _places.Exists(place => !IsGone(place) && place != _closed && place.CanOpen(visitor) && IsOn(visitor, place.Transform));

    /// <summary>Whether the player has closed the page of this place since the hero stopped, or just before.</summary>
    public bool WasClosed(IPlace place, ResourceCollector visitor) => place == _closed && World.Current.Clock.Time - visitor.StandTime <= _closedAt + MemoryTime;

    /// <summary>Whether the card over this place stays hidden, because the hero has stopped here for something else.</summary>
    public bool IsHoldingBack(IPlace place) => IsHeldUp && place == Place && place != _host && Sureness < HeraldShare;

    /// <summary>Called in every tick by the hero's <see cref="ResourceCollector"/>.</summary>
    internal void Watch(ResourceCollector hands)
    {
        _places.RemoveAll(static place => IsGone(place));
        WatchPage(hands);
        // A page that closes because the hero has walked away does not stop him.
        var isBusy = !Eye.IsFree(MomentRank.Built, _page is not null && _host is null ? Attention.None : Attention.Stop);
        _deedPlace = isBusy ? _deedPlace ?? hands.Transform.Position : null;
        var isAtDeed = _deedPlace is { } deed && Vector3.Distance(deed, hands.Transform.Position) < StepAway;
        _isHeldUp = isAtDeed || Doings.Current.Hero is { IsArriving: true } || _isHeldUp && hands.StandTime > 0;
        _isOffered = hands.StandingOnPlace && (_isOffered || Eye.IsOn(Attention.Offer));
        var before = Place;
        var patience = Choose(hands);
        // A hero who stops at the rim of a mat, with a rock in reach, has come for the rock.
        _isHeldUp |= Place is null ? hands.IsGathering && _places.Exists(static place => place is IMat) : Place is IMat && GetDistance(Place, hands) > HeartReach && hands.IsAboutToStrike();
        var hasOtherBusiness = IsHeldUp && patience > 0 && Place is { IsGoal: false };
        var isAtIt = isBusy || hasOtherBusiness && (hands.RestTime < Intent.Stopped || !Eye.IsFree(MomentRank.Claim, Place!.Rivals));
        // While the camera shows another place, the player does not see where the hero stands.
        _rest = hands.StandTime == 0 || Place != before || isAtIt || Eye.IsOn(Attention.Camera) ? 0 : _rest + World.Current.Clock.DeltaTime;
        Sureness = patience > 0 ? MathF.Min(_rest / patience, 1) : 1;
        if (Place is not { } place || Sureness < HeraldShare)
            return;
        if (hasOtherBusiness && !place.HasOffer)
        {
            _rest = 0;
        }
        else if (_rest >= patience && Eye.IsFree(Attention.Screen | (hasOtherBusiness ? Attention.Show : Attention.None)))
        {
            (_opened, _isHeldUp, _rest, Sureness) = (place, true, 0, 0);
            place.OnMeant(hands);
        }
    }

    private static bool IsGone(IPlace place) => !place.Transform.IsAlive() || !place.Transform.SceneObject.IsActiveInHierarchy;

    private void WatchPage(ResourceCollector hands)
    {
        if (_page is Component { IsDestroyed: true } or { IsClosing: true })
        {
            if (_host is not null)
                NoteClosed(_host);
            (_host, _page) = (null, null);
        }
        else if (_host is not null && !_places.Contains(_host))
        {
            _host = null;
            (_page as IGameplayScreen)?.Close();
        }
        if (_closed is not null && IsGone(_closed))
            _closed = null;
        if (_closed is not null)
            _farthest = MathF.Max(_farthest, GetWayBack(hands));
    }

    private void NoteClosed(IPlace? place)
    {
        (_closed, _closedAt, _task) = (place, World.Current.Clock.Time, MissionsManager.Instance?.CurrentMission);
        (_closedFrom, _farthest) = (Doings.Current.Hero?.Transform.Position ?? default, 0);
    }

    /// <summary>Chooses the place that would open first, and of equal ones the nearest.</summary>
    /// <returns>The seconds that the hero has to stand there until it opens.</returns>
    private float Choose(ResourceCollector hands)
    {
        (Place, var least, var nearest) = (null, float.PositiveInfinity, float.PositiveInfinity);
        foreach (var place in _places)
        {
            var (patience, distance) = (place.CanOpen(hands) ? GetPatience(place, hands) : float.PositiveInfinity, GetDistance(place, hands));
            if (patience < least || patience == least && distance < nearest && float.IsFinite(patience))
                (Place, least, nearest) = (place, patience, distance);
        }
        return least;
    }

    /// <summary>Seconds that the hero has to stand still until this place opens; infinitely many if he does not mean it.</summary>
    private float GetPatience(IPlace place, ResourceCollector hands)
    {
        if (Doings.Current.Hero is { SpeedFactor: > 0, IsArriving: false } hero && place.IsEnteredBy(hands, Vectors.Direction(hero.MoveDirection)))
            return place == _closed && !HasReturned(hands) ? Intent.Waiting : 0;
        // If the player presses Space and no button takes the key, he means the place that the hero touches.
        // But if he has just pressed a button, he may still mean that button.
        if (FocusFrame.IsWavingOn && Eye.IsFree(Attention.Show) && !LastPress.Current.IsBeside(place.Transform))
            return 0;
        var (ground, isGoal) = (place.Transform.GetComponent<Collider>()!, place.IsGoal);
        var way = GetWay(hands, ground);
        var (isInside, wasClosed) = (way.Length() < EdgeWidth, place == _closed);
        var isNews = isGoal && HasNewTask;
        var staysShut = wasClosed && !isNews && !(HasReturned(hands) && (isGoal || isInside && IsInMiddle(ground, hands)));
        if (!isNews && IsAnswered(hands) || staysShut && !(isGoal && isInside))
            return float.PositiveInfinity;
        // A hero who turns his back to a place may still mean it if he waits at its very rim.
        var isSure = isInside || isGoal || hands.Faces(way) && !hands.HasFoughtHere;
        if (!isInside && (place is ICarrier && !isGoal || IsPulling || hands.IsGathering || Doings.Current.Business != Business.Roam || !isSure && way.Length() > RimWidth))
            return float.PositiveInfinity;
        var isLedBeside = !isGoal && place is IMat && GetDistance(place, hands) > HeartReach && HasGoalNear(hands.Transform, GoalBeside);
        // If the player still pulls the stick, perhaps something has only stopped the hero on his way past.
        var doubt = staysShut ? Intent.Staying : !isSure || IsPulling || isLedBeside || wasClosed && !isGoal ? Intent.Waiting : isInside ? 0 : Intent.Halted;
        return MathF.Max(place.GetPatience(!isGoal && IsHeldUp), doubt);
    }

    /// <summary>Whether the hero has not moved since the player closed a page here. Then no neighbour opens in its stead.</summary>
    private bool IsAnswered(ResourceCollector hands) => World.Current.Clock.Time - hands.StandTime < _closedAt;

    /// <summary>Whether the hero has gone away since the player closed a page, and come back.</summary>
    private bool HasReturned(ResourceCollector hands) => GetWayBack(hands) < _farthest - LeastReturn;

    // The middle of a trader's ground lies before him, as his wares keep the hero away from him.
    private static bool IsInMiddle(Collider ground, ResourceCollector hands) => ((ground.Bounds.Center - hands.Transform.Position) with { Y = 0 }).Length() < MiddleReach;

    private float GetWayBack(ResourceCollector hands) => ((_closedFrom - hands.Transform.Position) with { Y = 0 }).Length();

    private static float GetDistance(IPlace place, ResourceCollector hands) => ((place.Transform.Position - hands.Transform.Position) with { Y = 0 }).Length();
}
