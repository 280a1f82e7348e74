using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Where characters can walk, and how they get there.</summary>
public sealed class NavigationSystem
{
    private const float Beside = 0.5f;                      // metres added to the radius of a rock or a house when the way to it is measured, as few are quite round
    private const float Astray = 2;                         // metres that a walker may stand away from free ground

    private readonly NavBuilder _builder = new();
    private readonly NavObstacles _obstacles = new();
    private readonly PathQueue _paths = new();
    private readonly Crowd _crowd = new();
    private readonly NavRegions _regions = new();
    private PathSearch _measure = new();
    private NavSurface? _surface;
    private NavSurface? _toBuild;
    private NavGrid? _grid;

    internal NavigationSystem(World world) => World = world;

    internal World World { get; }

    /// <summary>The walkable places as they are now; none without a <see cref="NavSurface"/>.</summary>
    internal NavGrid? Grid
    {
        get
        {
            if (_toBuild is not null)
                Build(_toBuild);
            if (_grid is null)
                return null;
            _obstacles.Update(_grid);
            _grid.FollowLands();
            return _grid;
        }
    }

    /// <summary>A number that changes whenever a land rises or sinks.</summary>
    internal int LandVersion => _grid?.LandVersion ?? 0;

    /// <summary>Finds the nearest place within the radius where a slim agent of these areas can stand.</summary>
    public bool TrySample(Vector3 near, float radius, int areas, out Vector3 point)
    {
        point = near;
        return Grid is { } grid && grid.TryFind(near, radius, WalkerKind.Of(areas), out point);
    }

    /// <summary>Finds the nearest place within the radius that a slim walker can reach. For a walker who stands outside all walkable places, any place counts as reachable.</summary>
    /// <param name="home">Where the walker stands.</param>
    /// <param name="isCareful">Whether the walker avoids loose things, such as a burning field.</param>
    public bool TryReach(Vector3 home, Vector3 near, float radius, int areas, out Vector3 point, bool isCareful = false)
    {
        var kind = WalkerKind.Of(areas) with { IsCareful = isCareful };
        return Grid is { } grid && grid.TryFind(home, Astray, kind, out var start)
            ? grid.TryFind(near, radius, kind, out point, GetRegions(grid, kind), grid.CellAt(start))
            : TrySample(near, radius, areas, out point);
    }

    /// <summary>Whether a slim walker can go from one point to within some metres of another. True when no free place lies near the first point.</summary>
    public bool CanReach(Vector3 from, Vector3 to, float near, int areas)
    {
        var kind = WalkerKind.Of(areas);
        if (Grid is not { } grid || !grid.TryFind(from, near, kind, out var start))
            return true;
        return grid.TryFind(to, near, kind, out _, GetRegions(grid, kind), grid.CellAt(start));
    }

    /// <summary>How many metres a slim walker goes from one point to within some metres of another; endless means that there is no way. This is slow, so ask seldom.</summary>
    public float MeasureWay(Vector3 from, Vector3 to, float near, int areas)
    {
        var kind = WalkerKind.Of(areas);
        if (Grid is not { } grid || !grid.TryFind(from, near, kind, out var start))
            return Vector3.Distance(from, to);
        if (!grid.TryFind(to, near, kind, out var end, GetRegions(grid, kind), grid.CellAt(start)))
            return float.PositiveInfinity;
        // The search runs back from the goal. It begins on all sides of a rock or the like, as the walker may stop on any of them.
        _measure.Begin(grid, grid.CellAt(end), grid.CellAt(start), kind);
        if (((end - to) with { Y = 0 }).Length() is var apart and > NavGrid.Side)
            _measure.BeginAround(to, apart + Beside);
        var cells = int.MaxValue;
        _measure.Run(ref cells);
        return _measure.Length * NavGrid.Side;
    }

    /// <summary>Appends the free places as triangles, so that developers can see them. Each has three corners and the number of its area.</summary>
    public void FindTriangles(List<Vector3> corners, List<int> areas)
    {
        if (Grid is { } grid)
            NavTriangles.Find(grid, corners, areas);
    }

    /// <summary>Finds a place outside for a walker whom new land or buildings have shut in; false when he is not shut in, or there is no such place near.</summary>
    internal bool TryLeaveNook(Vector3 place, in WalkerKind kind, out Vector3 exit)
    {
        exit = place;
        if (Grid is not { } grid)
            return false;
        var regions = GetRegions(grid, kind);
        return (grid.IsPocket(place, kind, regions) || grid.IsNook(place, kind)) && grid.TryFindCountry(place, kind, regions, out exit);
    }

    /// <summary>Finds paths and lets agents walk.</summary>
    internal void Step()
    {
        if (Grid is not { } grid)
            return;
        _obstacles.Step(grid);
        _paths.Step(grid);
        _crowd.Step(grid);
    }

    internal void Build(NavSurface surface)
    {
        _toBuild = null;
        _surface = surface;
        _grid = _builder.Build(surface.SceneObject.Scene!);
        if (_grid is not null)
            _obstacles.MoveTo(_grid);
        _crowd.SearchAnew();
    }

    /// <summary>Leaves the grid to be built when it is first needed, as the objects of a scene come on one after another.</summary>
    internal void BuildWhenNeeded(NavSurface surface) => _toBuild = surface;

    internal void Clear(NavSurface surface)
    {
        if (_toBuild == surface)
            _toBuild = null;
        // A new search takes the place of the last one, which would keep the level in memory.
        if (_surface == surface)
            (_surface, _grid, _measure) = (null, null, new PathSearch());
    }

    /// <summary>Lets go of agents that were destroyed with their level.</summary>
    internal void ForgetGone() => _paths.ForgetGone();

    internal void Add(NavAgent agent) => _crowd.Add(agent);
    internal void Remove(NavAgent agent) => _crowd.Remove(agent);
    internal void Ask(PathSeeker seeker) => _paths.Ask(seeker);

    internal void Add(NavObstacle obstacle) => _obstacles.Add(obstacle);
    internal void Remove(NavObstacle obstacle) => _obstacles.Remove(obstacle, _grid);
    internal void Note(NavObstacle obstacle) => _obstacles.Note(obstacle);

    internal bool IsOrnamentAt(Vector3 point) => _obstacles.IsOrnamentAt(new Vector2(point.X, point.Z));

    /// <summary>Whether a house or something else with corners stands at a point.</summary>
    internal bool IsWallAt(Vector3 point) => _obstacles.IsWallAt(new Vector2(point.X, point.Z));

    /// <summary>Whether something round, wider than the trees and rocks on which the hero works, stands at a point.</summary>
    internal bool IsTowerAt(Vector3 point) => _obstacles.IsTowerAt(new Vector2(point.X, point.Z));

    private NavRegions GetRegions(NavGrid grid, in WalkerKind kind)
    {
        if (!_regions.Knows(grid, kind))
            _regions.Find(grid, kind);
        return _regions;
    }
}
