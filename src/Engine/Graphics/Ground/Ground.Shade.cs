namespace Tidemark.Engine;

// The shade at the feet of things, which come and go while the player looks on.
public sealed partial class Ground
{
    private const float Patience = 1.2f;            // seconds; a house that pops up is not alone in that
    private const float FadeTime = 0.8f;
    private const float LookTime = 1;

    private List<Model> _felled = [];               // before the level was left the last time
    private float _untilLook = LookTime;
    private readonly List<GroundShape> _lost = [];  // where things stood whose shade still lies there

    private float _untilShade = float.PositiveInfinity;
    private Task<GroundBake>? _shade;
    private float _fade = 1;

    /// <summary>Something has come or gone for good. The shade around it follows soon, and nobody has to wait for that.</summary>
    public void NoteChange()
    {
        if (_bake is not null)
            _untilShade = Patience;
    }

    /// <summary>Something was broken or felled, and does not come back while the player looks on. Its shade goes with it.</summary>
    public void NoteLoss(SceneObject thing)
    {
        if (_bake is null)
            return;
        foreach (var (model, foot) in GroundGuests.FindLost(thing))
        {
            _lost.Add(foot);
            if (model.IsEmptied)
                _felled.Add(model);
        }
    }

    private void FollowThings()
    {
        if (_fade < 1)
            FadeShade();
        else if (_lost.Count > 0 && _shade is null)
            LiftShade();
        LookForReturns();
        _untilShade -= Clock.Step;
        if (_untilShade <= 0)
        {
            _untilShade = float.PositiveInfinity;
            _lost.Clear();
            var (recipe, risen, lands, cache) = (_recipe, Risen().ToArray(), _bake!.Lands, World.Platform.Bakes);
            var guests = GroundGuests.Find(SceneObject.Scene!, risen, _felled.ToArray());
            _shade = Task.Run(() => GroundBake.Make(recipe, risen, guests, cache, isAwaited: false, lands));
        }
        if (_shade is not { IsCompleted: true } ready)
            return;
        _shade = null;
        ShowShade(ready);
    }

    /// <summary>Works out nothing anew: only the little that lay around these things leaves the map.</summary>
    private void LiftShade()
    {
        ShowShade(Task.FromResult(_bake! with { Map = GroundMapBaker.Lighten(_bake.Map, _lost) }));
        _lost.Clear();
    }

    private void ShowShade(Task<GroundBake> ready)
    {
        // What was worked out for these lands so far knows nothing of it.
        if (_next is { Bake.IsCompletedSuccessfully: true } known && known.Bake.Result.Lands == ready.Result.Lands)
            _next = known with { Bake = ready };
        var before = _bake!.Map;
        _bake = ready.Result;
        ShowMap(_bake.Map, before);
        _fade = 0;
    }

    /// <summary>The first picture is known from other visits, so it shows all as it usually is. What is felled just now loses its shade after that.</summary>
    private void FindFelled()
    {
        _felled = GroundGuests.FindFelled(SceneObject.Scene!);
        if (_felled.Count > 0)
            NoteChange();
    }

    private void LookForReturns()
    {
        if (_felled.Count == 0 || (_untilLook -= Clock.Step) > 0)
            return;
        _untilLook = LookTime;
        if (_felled.RemoveAll(static model => !model.IsAlive() || !model.IsEmptied) > 0)
            NoteChange();
    }

    private void FadeShade()
    {
        _fade = MathF.Min(_fade + Clock.Step / FadeTime, 1);
        World.Graphics.GroundShare = _fade;
        if (_fade >= 1)
            World.Graphics.GroundBefore = null;
    }
}
