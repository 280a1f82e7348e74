using System.Numerics;

namespace Tidemark.Engine;

// The shade at the feet of things, which come and go while the player looks on.
public sealed partial class Ground
{
    private const float Patience = 1.2f;            // seconds from the last change until the shade is worked out anew
    private const float FadeTime = 0.8f;
    private const float LookTime = 0.3f;            // each thing is checked at least once in so many seconds
    private const float SmallShare = 0.5f;          // a thing that has shrunk below this share of its size counts as gone

    private bool[] _isThere = [];                   // for each model on the ground, whether it shaded the ground at its last check
    private int _nextLook;
    private bool _hasShadeChanged;

    private float _untilShade = float.PositiveInfinity;
    private Task<GroundBake>? _shade;
    private float _fade = 1;
    private GroundMap? _shown;
    private readonly Half[]?[] _followed = new Half[2][];                   // two maps take turns: one is shown while the next is filled
    private int _turn;

    /// <summary>Call it when something was built or removed, so that foam and shade are worked out anew.</summary>
    public void NoteChange()
    {
        if (_bake is not null)
            _untilShade = Patience;
    }

    private void FollowThings()
    {
        LookOn();
        if (_fade < 1)
            FadeShade();
        else if (_hasShadeChanged && _shade is null)
            ShowShade();
        _untilShade -= Clock.Step;
        if (_untilShade <= 0)
        {
            _untilShade = float.PositiveInfinity;
            var (recipe, risen, lands, cache) = (_recipe, Risen().ToArray(), _bake!.Lands, World.Platform.Bakes);
            var guests = GroundGuests.Find(SceneObject.Scene!, risen);
            _shade = Task.Run(() => GroundBake.Make(recipe, risen, guests, cache, isAwaited: false, lands));
        }
        if (_shade is not { IsCompleted: true } ready)
            return;
        _shade = null;
        // `Begin` answers from `_next` when it is asked for the same lands again. It should then give the new shade.
        if (_next is { Bake.IsCompletedSuccessfully: true } known && known.Bake.Result.Lands == ready.Result.Lands)
            _next = known with { Bake = ready };
        _bake = ready.Result;
        LookAtAll();
        ShowShade();
    }

    private void ShowShade()
    {
        ShowMap(FindMap(), _shown);
        _fade = 0;
    }

    /// <summary>The map of the last bake, brought up to date with things that have come or gone since.</summary>
    private GroundMap FindMap()
    {
        _hasShadeChanged = false;
        var changes = new List<(GroundShape Foot, bool HasCome)>();
        for (var i = 0; i < _isThere.Length; i++)
        {
            var guest = _bake!.Guests[i];
            if (guest.IsShown != _isThere[i] && guest.Foot is { } foot)
                changes.Add((foot, _isThere[i]));
        }
        if (changes.Count == 0)
            return _bake!.Map;
        _turn = 1 - _turn;
        return GroundMapBaker.Follow(_bake!.Map, changes, _followed[_turn] ??= new Half[_bake.Map.Values.Length]);
    }

    private void LookAtAll()
    {
        (_isThere, _nextLook) = (new bool[_bake!.Guests.Count], 0);
        for (var i = 0; i < _isThere.Length; i++)
            _isThere[i] = IsThere(_bake.Guests[i]);
    }

    /// <summary>Checks a few of the models on the ground in each tick: they may have gone or come back.</summary>
    private void LookOn()
    {
        for (var left = (int)(_isThere.Length * Clock.Step / LookTime) + 1; left > 0 && _isThere.Length > 0; left--)
        {
            _nextLook = (_nextLook + 1) % _isThere.Length;
            var isThere = IsThere(_bake!.Guests[_nextLook]);
            _hasShadeChanged |= isThere != _isThere[_nextLook];
            _isThere[_nextLook] = isThere;
        }
    }

    private static bool IsThere(in GroundGuest guest) =>
        guest.Thing is { IsDestroyed: false, IsActiveAndEnabled: true, IsEmptied: false } thing && GroundGuest.IsDark(guest.Model)
            && Breadth(thing.Transform.LocalToWorld) > Breadth(guest.Place) * SmallShare;

    private static float Breadth(in Matrix4x4 place) => new Vector3(place.M11, place.M12, place.M13).Length();

    private void FadeShade()
    {
        _fade = MathF.Min(_fade + Clock.Step / FadeTime, 1);
        World.Graphics.GroundShare = _fade;
        if (_fade >= 1)
            World.Graphics.GroundBefore = null;
    }
}
