using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Keeps the grid in step with the obstacles that are on.</summary>
internal sealed class NavObstacles
{
    private const float SettleTime = 0.5f;

    /// <summary>Metres. An obstacle so near to a point counts as standing there.</summary>
    private const float Beside = 0.2f;
    private const float WidestRock = 1.05f;

    private readonly List<NavObstacle> _all = [];
    private readonly List<NavObstacle> _noted = [];
    private readonly List<NavObstacle> _moving = [];

    public void Add(NavObstacle obstacle) => _all.Add(obstacle);

    public void Remove(NavObstacle obstacle, NavGrid? grid)
    {
        _all.Remove(obstacle);
        _moving.Remove(obstacle);
        obstacle.Rested = NavFootprint.None;
        Place(obstacle, NavFootprint.None, grid);
    }

    /// <summary>Notes that the obstacle has moved or changed its shape.</summary>
    public void Note(NavObstacle obstacle) => _noted.Add(obstacle);

    /// <summary>Brings all changes since the last call onto the grid.</summary>
    public void Update(NavGrid grid)
    {
        foreach (var obstacle in _noted)
        {
            obstacle.IsNoted = false;
            if (!obstacle.IsActiveAndEnabled)
                continue;
            var footprint = obstacle.FindFootprint();
            if (!obstacle.OnlyWhenStill)
            {
                if (!footprint.IsLike(obstacle.Placed))
                    Place(obstacle, footprint, grid);
            }
            else if (obstacle.HasMovedTo(footprint))
            {
                Lift(obstacle, footprint, grid);
            }
        }
        _noted.Clear();
    }

    /// <summary>Puts moved obstacles back on the grid once they have been still for a moment.</summary>
    public void Step(NavGrid grid)
    {
        for (var i = _moving.Count - 1; i >= 0; i--)
        {
            var obstacle = _moving[i];
            obstacle.Settles -= Clock.Step;
            if (obstacle.Settles > 0)
                continue;
            _moving.RemoveAt(i);
            Place(obstacle, obstacle.FindFootprint(), grid);
        }
    }

    public bool IsOrnamentAt(Vector2 point)
    {
        foreach (var obstacle in _all)
        {
            if (!obstacle.Placed.IsNone && obstacle.Placed.DistanceTo(point) < Beside && obstacle.IsOrnament)
                return true;
        }
        return false;
    }

    public bool IsWallAt(Vector2 point)
    {
        foreach (var obstacle in _all)
        {
            if (obstacle.Placed is { East: var east, Land: null } place && east != Vector2.Zero && place.DistanceTo(point) < Beside)
                return true;
        }
        return false;
    }

    /// <summary>Whether something round, wider than the trees and rocks on which the hero works, stands at a point.</summary>
    public bool IsTowerAt(Vector2 point)
    {
        foreach (var obstacle in _all)
        {
            if (obstacle.Placed is { Radius: > WidestRock, Land: null } place && place.DistanceTo(point) < Beside)
                return true;
        }
        return false;
    }

    /// <summary>Puts all obstacles on a new grid.</summary>
    public void MoveTo(NavGrid grid)
    {
        foreach (var obstacle in _all)
            grid.Block(obstacle.Placed, 1);
    }

    private static void Place(NavObstacle obstacle, in NavFootprint footprint, NavGrid? grid)
    {
        grid?.Block(obstacle.Placed, -1);
        obstacle.Placed = footprint;
        grid?.Block(footprint, 1);
    }

    private void Lift(NavObstacle obstacle, in NavFootprint place, NavGrid grid)
    {
        Place(obstacle, NavFootprint.None, grid);
        (obstacle.Rested, obstacle.Settles) = (place, SettleTime);
        if (!_moving.Contains(obstacle))
            _moving.Add(obstacle);
    }
}
