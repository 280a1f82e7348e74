using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Reads a scene into a grid. Each cell has the height of the topmost thing there, so nobody passes under a bridge.</summary>
internal sealed partial class NavBuilder
{
    private const int MostCells = 4096;
    private const byte Walkable = 1;

    /// <summary>Metres. At a shore or a cliff, walkers can step onto a bridge even if its end lies this much lower than the ground.</summary>
    private const float Sunk = 0.15f;

    private static readonly int SolidLayer = Layers.IndexOf("Default");
    private static readonly int Water = 1 << NavAreas.IndexOf("Water");

    private readonly List<Collider> _solids = [];
    private readonly List<NavArea> _areas = [];
    private NavGrid _grid = null!;
    private ISolidGround? _ground;

    /// <summary>The number of the collider on whose top a cell lies, counted from 1; 0 for the ground and for areas.</summary>
    private int[] _owners = [];

    /// <summary>Makes the grid of a scene; none when there is nothing to stand on.</summary>
    public NavGrid? Build(Scene scene)
    {
        Collect(scene);
        _ground = scene.GetComponent<ISolidGround>();
        var bounds = _ground?.Bounds;
        foreach (var solid in _solids)
            bounds = bounds?.Include(solid.Bounds) ?? solid.Bounds;
        foreach (var area in _areas)
            bounds = bounds?.Include(area.Hull.Bounds) ?? area.Hull.Bounds;
        if (bounds is not { } all)
            return null;

        _grid = NewGrid(all, _ground);
        _owners = new int[_grid.Count];
        if (_ground is not null)
            AddGround(_ground);
        for (var i = 0; i < _solids.Count; i++)
            AddSolid(_solids[i], i + 1);
        foreach (var area in _areas)
            AddArea(area);
        RemoveTowers();
        KeepOnFloors();
        KeepOffWalls();
        _owners = [];
        return _grid;
    }

    private static NavGrid NewGrid(in Bounds area, ISolidGround? ground)
    {
        var (minX, minZ) = (Cell(area.Min.X) - NavGrid.Border, Cell(area.Min.Z) - NavGrid.Border);
        return new NavGrid(minX, minZ, Size(area.Max.X, minX), Size(area.Max.Z, minZ), ground);

        static int Cell(float at) => (int)MathF.Floor(at / NavGrid.Side);
        static int Size(float max, int min) => Math.Clamp(Cell(max) - min + 1 + NavGrid.Border, 2 * NavGrid.Border + 1, MostCells);
    }

    private void Collect(Scene scene)
    {
        _solids.Clear();
        _areas.Clear();
        foreach (var root in scene.Roots)
        {
            root.GetComponentsInChildren(_solids);
            root.GetComponentsInChildren(_areas);
        }
        _areas.RemoveAll(static area => !area.Enabled);
        _solids.RemoveAll(static solid => !solid.Enabled || solid.IsTrigger || solid.SceneObject.Layer != SolidLayer
            || solid.GetComponentInParent<RigidBody>(includeInactive: true) is not null || solid.GetComponentInParent<NavObstacle>(includeInactive: true) is not null);
    }

    private void AddGround(ISolidGround ground)
    {
        var (bounds, whole) = (ground.Bounds, ground.Without([]));
        foreach (var cell in CellsUnder(bounds, 0))
        {
            var place = _grid.CenterOf(cell);
            if (bounds.Contains(place with { Y = bounds.Min.Y }) && whole.IsLand(place.X, place.Z))
                (_grid.Heights[cell], _grid.Areas[cell], _grid.IsGround[cell]) = (whole.HeightAt(place.X, place.Z), Walkable, true);
        }
    }

    private void AddSolid(Collider solid, int owner)
    {
        // A convex collider counts as half a cell wider on every side, or a fence could slip between the centres of two cells.
        var bounds = solid.Bounds;
        var (hull, more) = solid is ConvexCollider convex ? (convex.Hull.Grow(NavGrid.Side / 2), NavGrid.Side / 2) : (default, 0);
        var top = bounds.Max.Y + 1;
        foreach (var cell in CellsUnder(bounds, more))
        {
            var above = _grid.CenterOf(cell) with { Y = top };
            var isHit = more > 0
                ? hull.Raycast(above, -Vector3.UnitY, float.PositiveInfinity, out var depth, out _)
                : solid.Raycast(above, -Vector3.UnitY, float.PositiveInfinity, out depth, out _);
            var height = top - depth - more;
            if (!isHit || height <= _grid.Heights[cell] - (IsEdge(cell) ? Sunk : 0))
                continue;
            (_grid.Heights[cell], _grid.Areas[cell], _grid.IsGround[cell], _owners[cell]) = (height, Walkable, false, owner);
        }
    }

    private void AddArea(NavArea area)
    {
        var hull = area.Hull;
        var bounds = hull.Bounds;
        foreach (var cell in CellsUnder(bounds, 0))
        {
            var place = _grid.CenterOf(cell) with { Y = hull.Center.Y };
            if (Vector3.DistanceSquared(hull.ClosestPoint(place), place) > 1e-4f)
                continue;
            var isEmpty = _grid.Areas[cell] == 0 || (_grid.Areas[cell] == Water && _grid.Heights[cell] < place.Y)
                || (area.Area == Walkable && _grid.Heights[cell] < place.Y + Sunk && IsEdge(cell));
            if (isEmpty)
                (_grid.Heights[cell], _grid.IsGround[cell]) = (place.Y, false);
            else if (area.Area == Water || _grid.Heights[cell] < bounds.Min.Y - NavGrid.MostStep || _grid.Heights[cell] > bounds.Max.Y + NavGrid.MostStep)
                continue;
            (_grid.Areas[cell], _owners[cell]) = ((byte)area.Area, 0);
        }
    }

    /// <summary>Whether the ground in this cell is surf or the edge of a cliff. A floor over it is the better place to stand.</summary>
    private bool IsEdge(int cell) => _grid.IsGround[cell] && _grid.CenterOf(cell) is var place && _ground!.FootingAt(place.X, place.Z) < 1;

    private IEnumerable<int> CellsUnder(Bounds bounds, float margin)
    {
        var (first, last) = (_grid.CellAt(bounds.Min - new Vector3(margin)), _grid.CellAt(bounds.Max + new Vector3(margin)));
        for (var row = first; row <= last; row += _grid.Width)
        {
            for (var cell = row; cell <= row + last % _grid.Width - first % _grid.Width; cell++)
                yield return cell;
        }
    }
}
