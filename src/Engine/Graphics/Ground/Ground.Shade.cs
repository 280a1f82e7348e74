namespace Tidemark.Engine;

// The shade at the feet of things, which come and go while the player looks on.
public sealed partial class Ground
{
    private const float Patience = 1.2f;            // seconds; a house that pops up is not alone in that
    private const float FadeTime = 0.8f;
    private const float LookTime = 1;

    private readonly List<(Model Model, GroundShape Foot)> _gone = [];      // what was felled or broken, but has its shade in the bake
    private bool _hasGoneChanged;
    private float _untilLook = LookTime;

    private float _untilShade = float.PositiveInfinity;
    private Task<GroundBake>? _shade;
    private float _fade = 1;
    private GroundMap? _shown;
    private readonly Half[]?[] _lifted = new Half[2][];                     // the maps without that shade take turns
    private int _turn;

    /// <summary>Something has come or gone for good. The shade around it follows soon, and nobody has to wait for that.</summary>
    public void NoteChange()
    {
        if (_bake is not null)
            _untilShade = Patience;
    }

    /// <summary>Something was broken or felled. Its shade goes with it, and comes back with it.</summary>
    public void NoteLoss(SceneObject thing)
    {
        if (_bake is null)
            return;
        _gone.AddRange(GroundGuests.FindLost(thing));
        _hasGoneChanged = true;
    }

    private void FollowThings()
    {
        LookForReturns();
        if (_fade < 1)
            FadeShade();
        else if (_hasGoneChanged && _shade is null)
            ShowShade();
        _untilShade -= Clock.Step;
        if (_untilShade <= 0)
        {
            _untilShade = float.PositiveInfinity;
            var (recipe, risen, lands, cache) = (_recipe, Risen().ToArray(), _bake!.Lands, World.Platform.Bakes);
            var guests = GroundGuests.Find(SceneObject.Scene!, risen);
            // It knows what is gone for good, but shows all that was felled as it will be again.
            _gone.RemoveAll(static gone => !gone.Model.IsAlive() || !gone.Model.IsEmptied);
            _shade = Task.Run(() => GroundBake.Make(recipe, risen, guests, cache, isAwaited: false, lands));
        }
        if (_shade is not { IsCompleted: true } ready)
            return;
        _shade = null;
        // What was worked out for these lands so far knows nothing of it.
        if (_next is { Bake.IsCompletedSuccessfully: true } known && known.Bake.Result.Lands == ready.Result.Lands)
            _next = known with { Bake = ready };
        _bake = ready.Result;
        ShowShade();
    }

    private void ShowShade()
    {
        ShowMap(FindMap(), _shown);
        _fade = 0;
    }

    /// <summary>Works out nothing anew: only the little that lies around what is gone leaves the map.</summary>
    private GroundMap FindMap()
    {
        _hasGoneChanged = false;
        if (_gone.Count == 0)
            return _bake!.Map;
        _turn = 1 - _turn;
        return GroundMapBaker.Lighten(_bake!.Map, _gone.Select(static gone => gone.Foot), _lifted[_turn] ??= new Half[_bake.Map.Values.Length]);
    }

    private void LookForReturns()
    {
        if (_gone.Count == 0 || (_untilLook -= Clock.Step) > 0)
            return;
        _untilLook = LookTime;
        _hasGoneChanged |= _gone.RemoveAll(static gone => gone.Model.IsAlive() && gone.Model.IsActiveAndEnabled && !gone.Model.IsEmptied) > 0;
    }

    private void FadeShade()
    {
        _fade = MathF.Min(_fade + Clock.Step / FadeTime, 1);
        World.Graphics.GroundShare = _fade;
        if (_fade >= 1)
            World.Graphics.GroundBefore = null;
    }
}
