using System.Numerics;

namespace Tidemark.Game;

/// <summary>The arrow that hops over the place where the player shall go.</summary>
public sealed class HintArrow : FactoryProduct
{
    private const float Speed = 5;                          // metres a second; the arrow grows to its full size in 1/Speed seconds
    private const float HiddenSize = 0.01f;
    private const float OverFlat = 1;                       // metres from a pad, a mat or a small thing on the ground to the tip
    private const float LookTime = 0.5f;                    // seconds between two measurements of the thing's height
    private const float LeastSize = 0.5f;                   // the arrow shrinks where it would cover the hero, but never below this size
    private const float Middle = 1.1f;                      // metres from the tip of the arrow to its middle
    private const float Around = 0.45f;                     // metres around the middle of the arrow that must be free
    private const float Arrival = 0.75f;                    // metres; a hero so near to the goal has arrived
    private const float Far = 3.5f;                         // metres; while the hero stands idle farther than this from the goal, the arrow may cover cards that the player has read
    private const float Beside = 6;                         // metres; while the camera shows a place farther than this from the goal, the arrow hides
    private const float MostForward = 5;                    // metres that an arrow at the top of the screen may move down to be seen whole
    private const float Stray = 3;                          // metres that the hero or the goal may move before a shortcut by tide stone is looked for again
    private const int Steps = 9;                            // steps of the search in FindForward; each halves the error, and a centimetre is left at the end
    private const float Height = 2.2f;                      // metres from the tip of the arrow to its top, with room for its hop
    private const float Side = 0.75f;                       // metres from the middle of the arrow to each side
    private const float Edge = 0.8f;                        // metres; on the screen, the tip of the arrow may lie this far below the middle of a low goal, such as a pad
    private const float Low = 2;                            // metres; a goal counts as low if the arrow hangs less than this above it
    private const float Closer = 0.5f;                      // share of the way to the camera by which the arrow is drawn nearer, so that no roof, sign or tree covers it

    [Authored] private Transform _shape = null!;

    private readonly AirPlace _air = new(AirRank.Arrow);

    private Transform? _thing;                              // the thing over which the arrow hangs; null at a fixed point
    private Vector3? _offset;                               // from the thing to the tip; null for an arrow right over the thing
    private Vector3 _tip;                                   // where the tip of the arrow hangs, over the goal
    private float _height;                                  // metres from the thing to the tip
    private float _wantedHeight;                            // the height as last measured, to which the arrow glides
    private double _nextLook;                               // the second at which the thing is measured again
    private (Vector3 Here, Vector3 Goal, Teleport? Stone) _shortcut;      // the last answer of Teleport.FindShortcut, and the two places for which it was asked
    private float _forward;                                 // metres that the arrow has moved to the south, which is down on the screen
    private float _size;                                    // size of the arrow while it has room

    /// <summary>Where the player has to stand.</summary>
    public Vector3 Goal { get; private set; }

    /// <summary>The tide stone that spares the hero a long way to the goal.</summary>
    public Teleport? Stone { get; private set; }

    private Vector3 Next => Stone.IsAlive() ? Stone.Transform.Position : Goal;

    /// <summary>Whether the arrow points to a tree, a rock or a crop.</summary>
    public bool IsOverSource => _thing.IsAlive() && _thing.GetComponentInParent<BaseResourceEmitter>() is not null;

    /// <summary>Whether the thing at which the arrow points is not there yet.</summary>
    public bool IsEarly { get; set; }

    /// <param name="position">Where the tip of the arrow hangs.</param>
    /// <param name="goal">Where the player has to stand; without it, at the tip.</param>
    public static HintArrow Create(Vector3 position, Vector3? goal = null)
    {
        var arrow = HintArrowFactory.Instance.Create();
        arrow.Initialize(position, goal);
        return arrow;
    }

    /// <summary>Hangs an arrow over a thing and keeps it there, even if the thing moves or changes its height.</summary>
    /// <param name="offset">From the thing to the tip. Without one the arrow hangs right over the thing.</param>
    public static HintArrow Create(Transform thing, Vector3? offset = null)
    {
        var arrow = Create(thing.Position);
        (arrow._thing, arrow._offset, arrow._height, arrow._nextLook) = (thing, offset, MeasureHeight(thing), 0);
        arrow.StayOverThing(thing);
        return arrow;
    }

    public void Initialize(Vector3 position, Vector3? goal = null)
    {
        (_tip, Goal, Stone) = (position, goal ?? position, null);
        _shortcut.Here = new Vector3(float.PositiveInfinity);
        Transform.Position = position;
        Transform.LocalScale = Vector3.One;
        (_shape.LocalPosition, _forward, _size) = (Vector3.Zero, 0, 1);
        IsEarly = false;
        _thing = null;
    }

    protected override void OnCreated() => _shape.LocalScale = new Vector3(1 - Closer);

    protected override void OnEnabled() => Airspace.Current.Add(_air);

    protected override void OnDisabled() => Airspace.Current.Remove(_air);

    protected override void OnUpdate()
    {
        if (_thing.IsAlive())
            StayOverThing(_thing);
        // While the camera shows the goal, the arrow hangs there, and not over a tide stone on the way.
        Stone = Doings.Current.Hero is { SceneObject.IsActiveInHierarchy: true } hero && Eye.IsFree(Attention.Camera) ? FindStone(hero.Transform.Position) : null;
        Transform.Position = Stone is null ? _tip : Next + OverFlat * Vector3.UnitY;
        _air.IsTaken = HasRoom();
        var size = Numbers.MoveTowards(Transform.LocalScale.X, _air.IsTaken ? _size : HiddenSize, Speed * Clock.Step);
        Transform.LocalScale = new Vector3(size);
    }

    // Draws the arrow nearer to the camera, and as much smaller. So it looks the same, but is not hidden by the house at whose door it points.
    protected override void OnLateUpdate()
    {
        if (World.Find<IGameplayCamera>() is not { } view)
            return;
        _shape.Position = Vector3.Lerp(Transform.Position - _forward * Vector3.UnitZ, view.Camera.Transform.Position, Closer);
    }

    private Teleport? FindStone(Vector3 here)
    {
        if (Vector3.Distance(here, _shortcut.Here) > Stray || Vector3.Distance(Goal, _shortcut.Goal) > Stray)
            _shortcut = (here, Goal, Teleport.FindShortcut(here, Goal));
        return _shortcut.Stone.IsAlive() ? _shortcut.Stone : null;
    }

    private void StayOverThing(Transform thing)
    {
        if (World.Clock.Time >= _nextLook)
            (_wantedHeight, _nextLook) = (MeasureHeight(thing), World.Clock.Time + LookTime);
        _height = Numbers.MoveTowards(_height, _wantedHeight, Speed * Clock.Step);
        (_tip, Goal) = (thing.Position + (_offset ?? _height * Vector3.UnitY), thing.Position);
    }

    /// <summary>Metres from a thing to the tip of an arrow that hangs right over it.</summary>
    private static float MeasureHeight(Transform thing)
    {
        var height = OverFlat;
        foreach (var model in thing.SceneObject.GetComponentsInChildren<Model>())
        {
            // Splinters fly high, and do not count.
            if (model.Transform == thing || model.GetComponent<RigidBody>() is null)
                height = MathF.Max(height, model.Bounds.Max.Y - thing.Position.Y);
        }
        return height;
    }

    private bool HasRoom()
    {
        // Nobody looks for the way at a great moment, such as when land rises, or while a page is open.
        if (IsEarly || !Eye.IsFree(MomentRank.Land, Attention.Screen | Attention.Headline))
            return false;
        // While the camera shows another place, the arrow would seem to belong to that place.
        if (GameplayCamera.Instance is { IsShowing: true, ShownPlace: { IsDestroyed: false } shown } && Vector3.Distance(shown.Position, Next) > Beside)
            return false;
        // A pointing hand already shows the player which button over the island to press.
        if (TutorialController.Instance is { ClickTutorial.CurrentParams.Button: { } button } && button.GetComponentInParent<IHoveringButton>() is not null)
            return false;
        var (air, business) = (Airspace.Current, Doings.Current.Business);
        if (air.Hero is null)
            return true;
        // A fight needs the whole picture. Where the goal is a site that shows its price, no arrow is needed.
        if (Eye.IsOn(Attention.Fight) && GameplayCamera.Instance is not { IsShowing: true } || air.Site is { } site && Vector3.DistanceSquared(site.Transform.Position, Next) < 1)
            return false;
        var camera = World.Find<IGameplayCamera>()!.Camera;
        // Rather no arrow than half of one.
        if (FindForward(camera, air) is not { } forward)
            return false;
        var (step, size) = FindStepDown(camera, air, forward);
        // While the hero works, no arrow stands at his feet: it would cover the goods that fall there.
        if (business == Business.Work && (step > 0 || size < 1))
            return false;
        forward += step;
        var seen = camera.WorldToScreen(Transform.Position + new Vector3(0, Middle * size, -forward));
        var (middle, around) = (new Vector2(seen.X, seen.Y), new Vector2(Around * air.Metre));
        _air.Room = new Rect(middle - around, middle + around);
        _air.Rank = StandsOff(air.Hero, Intent.Staying, Far) ? AirRank.SoughtArrow : AirRank.Arrow;
        // If the hero waits beside the goal and not on it, the arrow may cover him. The player has to see where the goal is.
        if (!air.HasRoom(_air, besideHero: business == Business.Roam && StandsOff(air.Hero, Intent.Waiting, Arrival)))
            return false;
        _forward = Transform.LocalScale.X <= HiddenSize ? forward : Numbers.MoveTowards(_forward, forward, Speed * Clock.Step);
        _size = size;
        // Less important things, such as signs, keep off the whole arrow.
        _air.Room = FindShape(middle - Vector2.UnitY * Middle * size * air.Metre, size * air.Metre);
        return true;
    }

    /// <summary>How many metres the arrow moves down the screen, so that the top of the screen does not cut it off. Null if the arrow stays hidden.</summary>
    private float? FindForward(Camera camera, Airspace air)
    {
        if (HintCompass.IsSeen(camera, Transform.Position))
            return 0;
        if (Doings.Current.Business == Business.Work || !HintCompass.IsNear(air.Hero!.Transform.Position, Next) || !IsSeenAt(MostForward))
            return null;
        var (hidden, seen) = (0f, MostForward);
        for (var i = 0; i < Steps; i++)
        {
            var middle = (hidden + seen) / 2;
            (hidden, seen) = IsSeenAt(middle) ? (hidden, middle) : (middle, seen);
        }
        // Farther down the arrow would cover its goal and point at something in front of it.
        return camera.WorldToScreen(Transform.Position - seen * Vector3.UnitZ).Y < camera.WorldToScreen(Goal).Y ? null : seen;

        bool IsSeenAt(float forward) => HintCompass.IsSeen(camera, Transform.Position - forward * Vector3.UnitZ);
    }

    /// <summary>How much farther the arrow moves down the screen, and to which size it shrinks, so that it does not cover the hero.</summary>
    private (float Forward, float Size) FindStepDown(Camera camera, Airspace air, float forward)
    {
        var hero = air.Hero!.Transform.Position;
        // Over a goal farther up in the picture the arrow does not cover the hero. And a hero who has arrived needs no arrow at his feet.
        if (Next.Z > hero.Z || Vector3.DistanceSquared(hero, Next) < Arrival * Arrival)
            return (0, 1);
        var place = Transform.Position - forward * Vector3.UnitZ;
        var tip = camera.WorldToScreen(place);
        var metre = camera.WorldToScreen(place + Vector3.UnitX).X - tip.X;
        var (height, feet) = (Height * metre, air.HeroRoom.Min.Y);
        if (!FindShape(new Vector2(tip.X, tip.Y), metre).Overlaps(air.HeroRoom))
            return (0, 1);
        var lowest = camera.WorldToScreen(Next - (Transform.Position.Y - Next.Y > Low ? 0 : Edge) * Vector3.UnitZ).Y;
        var size = Math.Clamp((feet - lowest) / height, LeastSize, 1);
        var down = Math.Clamp(tip.Y + size * height - feet, 0, Math.Max(tip.Y - lowest, 0));
        return (down / (tip.Y - camera.WorldToScreen(place - Vector3.UnitZ).Y), size);
    }

    /// <param name="tip">Where the tip of the arrow is seen, in pixels.</param>
    /// <param name="metre">How many pixels long a metre is there.</param>
    private static Rect FindShape(Vector2 tip, float metre) => new(tip - Vector2.UnitX * Side * metre, tip + new Vector2(Side, Height) * metre);

    private bool StandsOff(PlayerCharacter hero, float seconds, float metres) =>
        hero.ResourceCollector.StandTime > seconds && Vector3.DistanceSquared(hero.Transform.Position, Next) > metres * metres;
}
