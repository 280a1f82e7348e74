using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets new land rise from the sea. That is only how it looks: the hero can walk on the land from the first moment.</summary>
public sealed class CellUnlockVfx : Component
{
    private const float Time = 2.2f;                        // seconds, like all times here
    private const float StartTime = 0.3f;
    private const float ArrivalTime = 1.45f;
    private const float HeadlineTime = 1;
    private const float FirstShore = 2.5f;                  // metres, like all lengths here
    private const float Beyond = 0.7f;
    private const float NarrowWave = 1.1f;
    private const float WideWave = 2.6f;
    private const float Tile = 7;
    private const float SprayStep = 1.7f;
    private const float SprayGap = 1.3f;
    private const int SprayDrops = 3;
    private const float Draw = 0.15f;

    private static readonly string[] Keys = ["LandThing1", "LandThing2", "LandThing3", "LandThing4", "LandThing5", "LandThing6"];

    [Authored] private LimitedResourceReceiver? _resourceReceiver;
    [Authored(Names = typeof(EffectNames))] private List<CustomVfxType> _vfxs = [];      // the first plays when the land begins to rise, the others when it has risen
    [Authored] private Transform? _middle;                  // the middle of the land; the object of the land itself lies at the origin
    [Authored] private ParticleSystem? _spray;              // drops along the growing shore
    [Authored] private float _lean = 0.3f;                  // share of the way to the new land that the camera moves

    private readonly List<RisingThing> _things = [];
    private bool _hasJustAppeared;
    private bool _isRising;
    private Vector3 _place;
    private Vector2 _start;
    private float _halfSize;
    private float _farthest;
    private float _front;
    private int _popped;

    /// <summary>Whether a <see cref="GroundWave"/> runs that has not passed this place, so that nobody may appear here yet.</summary>
    public static bool IsUnderway(Vector3 place) => World.Current.Graphics.Wave is { } wave && wave.Risen(place.X, place.Z) < 1;

    protected override void OnCreated()
    {
        _resourceReceiver?.Full += OnFull;
        // New land is switched on only when its site is paid, so it is too late to hear the event Full. It asks the site instead.
        _hasJustAppeared = _resourceReceiver is { JustPurchased: true };
    }

    protected override void OnEnabled()
    {
        if (_hasJustAppeared)
            OnFull();
    }

    protected override void OnDisabled() => Settle();

    protected override void OnDestroyed() => _resourceReceiver?.Full -= OnFull;

    private void OnFull()
    {
        _hasJustAppeared = !SceneObject.IsActiveInHierarchy;
        if (!_hasJustAppeared && !_isRising)
            StartRoutine(Rise());
    }

    private IEnumerator<Wait> Rise()
    {
        Prepare();
        Moments.Current.Begin(MomentRank.Land, Time);
        GameplayCamera.Instance?.Lean(_place, _lean, Draw, inTime: 0.6f, stayTime: 1.1f, outTime: 1);
        FeedbacksLibrary.PlaySound(World.Content.Find<AudioClip>("LandRise"));
        Boil();
        MoveWave(0);
        // Settlers appear with the land, and shall rise with it.
        yield return Wait.EndOfFrame;
        FindThings();
        var (sprayed, hasArrived) = (0f, false);
        for (var time = 0f; time < Time; time += World.Clock.DeltaTime)
        {
            var shore = MoveWave(time);
            if (shore - sprayed > SprayStep * _halfSize * 2 / Tile && time < ArrivalTime)
                Spray(sprayed = shore);
            foreach (var thing in _things)
            {
                if (thing.Move(World.Graphics.Wave!.Value, shore, time, World.Clock.Frame))
                    SoundFennelger.Instance?.PlaySfx(Keys[Math.Min(_popped++, Keys.Length - 1)]);
            }
            if (!hasArrived && time >= ArrivalTime)
            {
                hasArrived = true;
                Arrive();
            }
            yield return Wait.Frame;
        }
        Settle();
    }

    private void Prepare()
    {
        _isRising = true;
        _place = (_middle?.Position ?? Transform.Position) with { Y = 0 };
        var pad = _resourceReceiver?.Transform.Position ?? _place;
        _start = new Vector2(pad.X, pad.Z);
        _halfSize = (_resourceReceiver?.GetComponent<BoxCollider>()?.Size.X ?? Tile) / 2;
        var way = Vector2.Abs(new Vector2(_place.X, _place.Z) - _start) + new Vector2(_halfSize);
        _farthest = way.Length() + Beyond;
        (_front, _popped) = (0, 0);
    }

    private void FindThings()
    {
        _things.Clear();
        if (GetComponent<Model>() is not null)
            _things.Add(new RisingThing(Transform));
        AddThings(Transform);
        // The pads of the next lands may stand on this land, but in the scene they are no children of it.
        foreach (var pad in IslandMissionsSet.Instance?.GetResourceReceiversFrom(_resourceReceiver?.LockedProducts ?? []) ?? [])
        {
            if (Covers(pad.Transform.Position))
                _things.Add(new RisingThing(pad.Transform));
        }
        _things.RemoveAll(static thing => thing.IsEmpty);
    }

    private void AddThings(Transform group)
    {
        foreach (var child in group.Children)
        {
            // An object that only holds others together rests at the origin, which the shore may never reach.
            if (child.LocalPosition == Vector3.Zero && child.ChildCount > 0 && child.GetComponent<Renderer>() is null)
                AddThings(child);
            else
                _things.Add(new RisingThing(child));
        }
    }

    /// <returns>How far the shore has come from the pad.</returns>
    private float MoveWave(float time)
    {
        var (begun, run, after) = (Numbers.Share(0, StartTime, time), Numbers.Share(StartTime, ArrivalTime, time), Numbers.Share(ArrivalTime, Time, time));
        var shore = float.Lerp(-NarrowWave, FirstShore, begun) + (_farthest - FirstShore) * run;
        var width = float.Lerp(NarrowWave, WideWave, Math.Clamp(2 * run, 0, 1));
        // The wave runs on after the shore has arrived, so that its crest settles too.
        var front = shore + width * float.Lerp(0.68f, 2.4f, after);
        World.Graphics.Wave = new GroundWave(_start, front, width, time > 0 ? front - _front : 0);
        _front = front;
        return shore;
    }

    private void Boil()
    {
        if (_vfxs.Count == 0)
            return;
        var tiles = Math.Max((int)(_halfSize * 2 / Tile), 1);
        for (var i = 0; i < tiles * tiles; i++)
            CustomVfx.Create(_vfxs[0], _place + new Vector3(i % tiles - (tiles - 1) / 2f, 0, i / tiles - (tiles - 1) / 2f) * Tile);
    }

    private void Spray(float shore)
    {
        if (_spray is null || shore < FirstShore / 2)
            return;
        var count = (int)(MathF.Tau * shore / SprayGap);
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / count);
            var point = new Vector3(_start.X + cos * shore, 0, _start.Y + sin * shore);
            if (!Covers(point))
                continue;
            _spray.Transform.Position = point with { Y = -0.6f };
            _spray.Emit(SprayDrops);
        }
    }

    private bool Covers(Vector3 point) => MathF.Abs(point.X - _place.X) <= _halfSize && MathF.Abs(point.Z - _place.Z) <= _halfSize;

    private void Arrive()
    {
        for (var i = 1; i < _vfxs.Count; i++)
            CustomVfx.Create(_vfxs[i], _place);
        if (Location.Instance?.PlayerCharacter is { } hero && hero.ResourceCollector.StandingOnPlace)
            hero.Cheer();
        if (_resourceReceiver is { } site && SiteName.FindKey(site.ProductId) is { } key)
            Eye.WhenFree(this, MomentRank.Triumph, Attention.Elsewhere | Attention.Talk, () => Moments.AnnounceKey(key, HeadlineTime));
    }

    private void Settle()
    {
        if (!_isRising)
            return;
        _isRising = false;
        World.Graphics.Wave = null;
        foreach (var thing in _things)
            thing.Settle();
        _things.Clear();
    }
}
