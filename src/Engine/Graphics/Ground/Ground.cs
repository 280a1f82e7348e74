using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The ground of a level, with the lands that have risen from the sea. Neighbours melt into one, so a new land changes the meshes of others.</summary>
public sealed partial class Ground : GroundRenderer, IGround, ISolidGround
{
    private const float Below = 0.04f;              // metres by which an old shore is sunk, so that the new land covers it

    [Authored(IsMain = true)] private GroundRecipe _recipe = null!;

    private readonly List<Land> _rising = [];
    private readonly List<DrawnMesh> _oldShores = [];
    private readonly List<DrawnMesh> _changing = [];
    private GroundTable? _surface;                  // the heights, with the lands that have risen
    private GroundBake? _bake;
    private (string[] Risen, Task<GroundBake> Bake)? _next;
    private bool _hasChanged = true;

    /// <summary>Whether the ground waits to be drawn until the things on it are in their places.</summary>
    public bool IsHeld { get; set; }

    public float HeightAt(float x, float z) => _recipe.Whole.Height(new Vector2(x, z));

    Bounds ISolidGround.Bounds => _recipe.Tables.Whole.Bounds;

    public bool IsLand(float x, float z) => _recipe.Tables.Whole.IsLand(x, z);

    public float FootingAt(float x, float z) => _recipe.Tables.Whole.FootingAt(x, z);

    public float SurfaceAt(float x, float z) => (_surface ??= _recipe.Tables.Find(Risen())).HeightAt(x, z);

    ISolidGround ISolidGround.Without(IEnumerable<string> lands) => _recipe.Tables.Find(_recipe.Lands.Keys.Except(lands));

    protected internal override void PlaceShapes()
    {
        base.PlaceShapes();
        if (!World.Platform.IsWatched || IsHeld)
            return;
        if (_hasChanged)
            ShowLands();
        if (_rising.Count > 0)
            SettleAfterWave();
        else
            FollowThings();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        if (World.Graphics.Ground == _shown)
            ShowMap(null, null);
    }

    /// <summary>Lets the ground follow a change of its lands before the next picture.</summary>
    internal void MarkChanged() => (_hasChanged, _surface) = (true, null);

    /// <summary>Begins to work out how the ground looks with one more land.</summary>
    internal void Prepare(Land land)
    {
        if (World.Platform.IsWatched && !land.IsActiveAndEnabled)
            Begin([.. Risen(), land.Piece], isAwaited: false);
    }

    private Task<GroundBake> Begin(IEnumerable<string> lands, bool isAwaited)
    {
        string[] risen = [.. lands.Distinct().Order(StringComparer.Ordinal)];
        if (_next is { } begun && begun.Risen.SequenceEqual(risen))
            return begun.Bake;
        var (recipe, guests, platform) = (_recipe, GroundGuests.Find(SceneObject.Scene!, risen), World.Platform);
        var bake = Task.Run(() =>
        {
            _ = recipe.Tables.Find(risen);
            var made = GroundBake.Make(recipe, risen, guests, platform.Bakes, isAwaited);
            Parallel.ForEach(made.Lands.Values, GroundBake.Cores(isAwaited), piece => piece.Prepare(platform.Graphics));
            return made;
        });
        _next = (risen, bake);
        return bake;
    }

    private void ShowLands()
    {
        _hasChanged = false;
        var before = _bake;
        // Mostly the bake is ready: the land was prepared while the player paid.
        _bake = Begin(Risen(), isAwaited: true).GetAwaiter().GetResult();
        if (_bake == before)
            return;
        (_fade, _shade) = (1, null);

        SettleAll();
        foreach (var land in Lands())
        {
            var piece = land.IsActiveAndEnabled ? _bake.Lands.GetValueOrDefault(land.Piece) : null;
            if (piece is not null && before is not null && !before.Lands.ContainsKey(land.Piece))
                _rising.Add(land);
            land.Show(piece);
        }
        foreach (var land in _rising)
            land.IsRising = World.Graphics.Wave is not null;
        ShowRest(_bake);
        if (_rising.Count > 0 && World.Graphics.Wave is not null)
            KeepShores(before!, _bake);
        LookAtAll();
        ShowMap(FindMap(), _rising.Count > 0 ? _shown : null);
    }

    /// <summary>Shows the pieces of the ground that no <see cref="Land"/> shows.</summary>
    private void ShowRest(GroundBake bake)
    {
        var taken = Lands().Select(land => land.Piece).ToHashSet();
        HideAll();
        foreach (var (name, piece) in bake.Lands)
        {
            if (!taken.Contains(name))
                ShowPiece(piece);
        }
        base.PlaceShapes();
    }

    /// <summary>Keeps the old shores of the neighbours until the wave is over. The new land covers them as the wave passes.</summary>
    private void KeepShores(GroundBake before, GroundBake after)
    {
        var lift = new Lift();
        lift.Set(Vector3.Zero, 1, -Below, World.Clock.Frame);
        foreach (var (name, piece) in before.Lands)
        {
            if (!_rising.Exists(land => land.Bounds.Overlaps(piece.Ground.Bounds)))
                continue;
            var shore = ShowMesh(piece.Ground);
            (shore.Lift, shore.CastsShadow) = (lift, false);
            _oldShores.Add(shore);
            var ground = after.Lands[name].Ground;
            _changing.AddRange(Lands().Append<Renderer>(this).SelectMany(static shown => shown.Shapes).OfType<DrawnMesh>().Where(shape => shape.Mesh == ground));
        }
        foreach (var ground in _changing)
            (ground.RisesWithWave, ground.HasCrest) = (true, false);
        base.PlaceShapes();
    }

    private void ShowMap(GroundMap? map, GroundMap? before)
    {
        _shown = map;
        (World.Graphics.Ground, World.Graphics.GroundBefore, World.Graphics.GroundShare) = (map, before, before is null ? 1 : 0);
    }

    private void SettleAfterWave()
    {
        if (World.Graphics.Wave is not null)
            return;
        SettleAll();
        (World.Graphics.GroundBefore, World.Graphics.GroundShare) = (null, 1);
    }

    private void SettleAll()
    {
        foreach (var land in _rising)
            land.IsRising = false;
        _rising.Clear();
        _oldShores.ForEach(Hide);
        _oldShores.Clear();
        foreach (var ground in _changing)
            (ground.RisesWithWave, ground.HasCrest) = (false, true);
        _changing.Clear();
    }

    private IEnumerable<Land> Lands() => World.FindAll<Land>(includeInactive: true).Where(land => land.SceneObject.Scene == SceneObject.Scene);

    private IEnumerable<string> Sunken() => Lands().Where(land => !land.IsActiveAndEnabled).Select(land => land.Piece);

    private IEnumerable<string> Risen() => _recipe.Lands.Keys.Except(Sunken());
}
