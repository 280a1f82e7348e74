using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows the way to the <see cref="HintArrow"/> while the arrow is out of sight.</summary>
public sealed class HintCompass : Component
{
    private const float LeavePace = 3;                      // the compass vanishes this many times as fast as it appears, to be gone before the arrow has grown
    private const float TurnPace = 0.2f;                    // how much the wanted direction counts in each tick, compared with the present one
    private const float NudgeTime = 0.75f;                  // seconds, like the hop of the arrow
    private const float ArrowAside = 1;                     // metres from the arrow's tip to each side
    private const float ArrowHeight = 2.5f;                 // metres above the tip, for the arrow and its hop
    private const float ArrowFoot = 0.5f;                   // metres below the tip, for what the arrow points at
    private const float Ahead = 0.65f;                      // widths of the window; in a tall window, a thing counts as seen only up to this height above the middle
    private const float Near = 3.5f;                        // metres; so near to the goal the arrow alone leads the hero
    private const float Ashore = 1.5f;                      // metres: a goal lies on land if the hero can walk so near to it
    private const float Within = 1;                         // metres: a goal is a building if there is no free ground so near to its middle
    private const float Walls = 3.2f;                       // metres from the middle of a building to the ground before it
    private const float LookTime = 0.5f;                    // seconds between two searches for a beach
    private const float Lookahead = 9;                      // metres of the way that the compass looks ahead
    private const float StepAside = 1;                      // metres; the compass does not turn for a step aside that is shorter than this, as around a stump
    private const float PlainAside = 2.5f;                  // metres; replaces StepAside on a plain way, see FindNext
    private const float PlainLookahead = 15;                // metres; replaces Lookahead on a plain way
    private const float PlainLength = 1.75f;                // a way to a goal in sight is plain if it is less than this many times as long as the straight line
    private const float OnStone = 1;                        // metres from the middle of a tide stone; a hero so near needs no compass

    private const float Gap = 110;                          // units from the middle of the compass to a goal in the picture
    private const float Closest = 130;                      // units from the middle of the screen to the compass, at least
    private const float ReturnPause = 1;                    // seconds for which its usual place must be free before the compass returns there
    private const float GlideSpeed = 1800;                  // units a second

    private static readonly float[] Ways = [0, 110, -110, -190];      // units that the compass may move outwards, or inwards if below 0, to find a free place

    [Authored] private Group _needle = null!;               // points up
    [Authored] private float _radius = 320;                 // units from the middle of the screen to the compass
    [Authored] private float _nudge = 22;

    private readonly AirPlace _air = new(AirRank.Card);     // not passed to Airspace.Add, so that prices need not give way to the compass
    private Box _screen = null!;
    private Canvas _canvas = null!;
    private (Vector3 Goal, Vector3 Place, double Until) _landing;
    private float _reach;                                   // units from the middle of the screen to the compass; less than the radius if the goal is nearer
    private float _way;                                     // one of Ways: how far the compass moves to find a free place
    private float _aside;                                   // how far the compass has already moved towards _way
    private Patience _patience = new(ReturnPause);

    /// <summary>Where the compass points on the screen; zero while it is not needed.</summary>
    public Vector2 Direction { get; private set; }

    /// <summary>Whether an arrow with its tip at this place would be seen whole.</summary>
    public static bool IsSeen(Camera camera, Vector3 place)
    {
        var seen = camera.WorldToScreen(place);
        var (tip, metre) = (new Vector2(seen.X, seen.Y), camera.WorldToScreen(place + Vector3.UnitX).X - seen.X);
        var arrow = new Rect(tip - new Vector2(ArrowAside, ArrowFoot) * metre, tip + new Vector2(ArrowAside, ArrowHeight) * metre);
        return seen.Z > 0 && IsInPicture(arrow);
    }

    /// <summary>Whether the hero is too near to his goal for the compass, which would point past it.</summary>
    public static bool IsNear(Vector3 here, Vector3 goal) => Vector3.DistanceSquared(here, goal) < Near * Near;

    private static bool IsInPicture(Rect thing)
    {
        var size = World.Current.Platform.Window.Size;
        var window = new Rect(Vector2.Zero, new Vector2(size.X, Math.Min(size.Y, size.Y / 2 + Ahead * size.X)));
        return window.Contains(thing.Min) && window.Contains(thing.Max) && !HudPatch.AnyCovers(thing) && !Airspace.Current.HasButton(thing);
    }

    /// <summary>Whether the player sees the goal itself, even if there is no room for the arrow over it.</summary>
    private static bool IsGoalSeen(Camera camera, Vector3 goal)
    {
        var seen = camera.WorldToScreen(goal);
        var point = new Vector2(seen.X, seen.Y);
        return seen.Z > 0 && IsInPicture(new Rect(point, point));
    }

    protected override void OnCreated()
    {
        _screen = SceneObject.GetRequiredComponent<Box>();
        _canvas = GetComponentInParent<Canvas>(includeInactive: true)!;
        _needle.Alpha = 0;
    }

    protected override void OnLateUpdate()
    {
        var wanted = FindDirection();
        var isNeeded = wanted != Vector2.Zero;
        // Turns little by little, as the wanted direction jumps at each corner of the way.
        Direction = isNeeded ? Vectors.Direction(Direction + wanted * TurnPace) : wanted;
        if (_needle.Alpha == 0)
        {
            _way = 0;
            _patience.Forget();
            if (!isNeeded)
                return;
        }
        var hasRoom = isNeeded && FindRoom();
        _aside = _needle.Alpha == 0 ? _way : Numbers.MoveTowards(_aside, _way, GlideSpeed * Clock.Step);
        _needle.Alpha = Fading.Next(_needle.Alpha, hasRoom, hasRoom ? 1 : LeavePace);
        if (!isNeeded)
            return;
        var nudge = _nudge * MathF.Abs(MathF.Sin((float)(World.Clock.UnscaledTime / NudgeTime % 1) * MathF.PI));
        _needle.Transform.LocalPosition = new Vector3(_screen.Rect.Center + Direction * (_reach + _aside + nudge), 0);
        _needle.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(-Direction.X, Direction.Y));
    }

    // If there is no free place, the compass may cover less important cards, or else a part of the HUD without text.
    private bool FindRoom() => FindRoom(AirRank.ReadCard, besideHud: true) || FindRoom(AirRank.Card, besideHud: true) || FindRoom(AirRank.Card, besideHud: false);

    /// <summary>The compass returns late to its usual place, or it would jump to and fro while the hero walks.</summary>
    private bool FindRoom(AirRank rank, bool besideHud)
    {
        _air.Rank = rank;
        if (_way != 0 && IsFree(_way, besideHud) && !_patience.Allows(IsFree(0, besideHud)))
            return true;
        foreach (var way in Ways)
        {
            if (!IsFree(way, besideHud))
                continue;
            _way = way;
            return true;
        }
        return false;
    }

    private bool IsFree(float way, bool besideHud) => _reach + way >= Closest && !LiesOnCard(_reach + way) && !(besideHud ? HudPatch.AnyCovers(_air.Room) : HudPatch.HasTextAt(_air.Room));

    private bool LiesOnCard(float reach)
    {
        var (middle, needle) = (_screen.Rect.Center + Direction * reach, _needle.GetComponent<Box>()!.Rect);
        _air.Room = new Rect(Seen(middle + needle.Min), Seen(middle + needle.Max));
        return !Airspace.Current.HasRoom(_air, besideHero: true) || Airspace.Current.HasButton(_air.Room) || LiesOnChest();
    }

    // The compass must not cover a chest: one that falls beside the hero may be his reward.
    private bool LiesOnChest()
    {
        var (camera, half) = (GameplayCamera.Instance!.Camera, new Vector2(Airspace.Current.Metre / 2));
        var chests = OfferResourceFactory.Instance.ActiveProducts;
        for (var i = 0; i < chests.Count; i++)
        {
            var seen = camera.WorldToScreen(chests[i].Transform.Position);
            var middle = new Vector2(seen.X, seen.Y) + half * Vector2.UnitY;
            if (!chests[i].WasCollected && _air.Room.Overlaps(new Rect(middle - half, middle + half)))
                return true;
        }
        return false;
    }

    private Vector2 Seen(Vector2 place) => _canvas.GetScreenPoint(Transform.TransformPoint(new Vector3(place, 0)));

    private static bool IsAtSea => PlayerBoat.Instance is { Active: true };

    /// <summary>Where the hero steps ashore on the way to the goal; the goal itself if it lies in the water.</summary>
    private Vector3 FindLanding(Vector3 boat, Vector3 goal)
    {
        if (_landing.Goal == goal && World.Clock.Time < _landing.Until)
            return _landing.Place;
        var (best, least) = (goal, World.Navigation.TrySample(goal, Ashore, NavMeshLayerMask.Walkable, out _) ? float.PositiveInfinity : 0);
        foreach (var sand in World.FindAll<Sand>())
        {
            var landing = sand.GetExit(boat);
            if (Vector3.Distance(boat, landing) + Vector3.Distance(landing, goal) is var way && way < least)
                (best, least) = (landing, way);
        }
        _landing = (goal, best, World.Clock.Time + LookTime);
        return best;
    }

    /// <summary>The goal or, if that is a building, the ground before it on the hero's side.</summary>
    private Vector3 FindSide(Vector3 here, Vector3 goal)
    {
        var side = goal + Walls * Vectors.Direction(here - goal);
        return !World.Navigation.TrySample(goal, Within, NavMeshLayerMask.Walkable, out _) && World.Navigation.TrySample(side, Within, NavMeshLayerMask.Walkable, out _) ? side : goal;
    }

    /// <summary>Finds the place on the hero's way at which the compass points. On a plain way the compass leaves out more corners.</summary>
    private static Vector3 FindNext(NavGuide guide, Vector3 here, Vector3 goal, bool isSeen)
    {
        var next = guide.FindNext(goal, Lookahead);
        // A plain way is short, or leads without a long detour to a goal in sight.
        var isPlain = IsNear(next, goal) || (isSeen && Lookahead + Vector3.Distance(next, goal) < PlainLength * Vector3.Distance(here, goal));
        return isPlain ? guide.FindNext(goal, PlainLookahead, PlainAside) : guide.FindNext(goal, Lookahead, StepAside);
    }

    private Vector2 FindDirection()
    {
        if (!Eye.IsFree(MomentRank.Land, Attention.Elsewhere | Attention.Headline | Attention.Fight) || GameSession.Instance is not { IsRunning: true } || GameplayCamera.Instance is not { } camera
            || HintArrowFactory.Instance.ActiveProducts is not [var arrow, ..] || Location.Instance?.PlayerCharacter is not { } hero || !(hero.SceneObject.IsActiveInHierarchy || IsAtSea))
        {
            return Vector2.Zero;
        }
        var here = IsAtSea ? PlayerBoat.Instance!.Position : hero.Transform.Position;
        if (IsNear(here, arrow.Goal) || IsSeen(camera.Camera, arrow.Transform.Position))
            return Vector2.Zero;
        // If a tide stone spares the hero a long way, the compass leads to the stone.
        var stone = arrow.Stone?.Transform.Position;
        if (stone is { } ring && Vector3.Distance(here, ring) < OnStone)
            return Vector2.Zero;
        // The compass points along the way that the hero can walk, not through walls and water.
        var next = IsAtSea ? FindLanding(here, arrow.Goal)
            : hero.GetComponent<NavGuide>() is { } guide ? FindNext(guide, here, stone ?? FindSide(here, arrow.Goal), stone is null && IsGoalSeen(camera.Camera, arrow.Goal)) : arrow.Goal;
        if (!Helpers.WorldToScreenPoint(stone ?? arrow.Goal, _screen, out var point) || !Helpers.WorldToScreenPoint(next, _screen, out var ahead))
            return Vector2.Zero;
        _reach = Math.Clamp(Vector2.Distance(point, _screen.Rect.Center) - Gap, Closest, _radius);
        // A near corner may lie in another direction from the hero's feet than from the middle of the screen.
        var from = next != arrow.Goal && Helpers.WorldToScreenPoint(here, _screen, out var feet) ? feet : _screen.Rect.Center;
        return Vectors.Direction(ahead - from);
    }
}
