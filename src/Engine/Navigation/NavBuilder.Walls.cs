using System.Numerics;

namespace Tidemark.Engine;

internal sealed partial class NavBuilder
{
    /// <summary>Metres. A wall that begins higher above the ground touches nobody beside it.</summary>
    private const float Headroom = 2;

    private readonly int[] _neighbours = new int[4];
    private readonly List<int> _part = [];
    private readonly Stack<int> _open = new();

    /// <summary>For each cell on colliders, the number of the connected part that it belongs to.</summary>
    private int[] _parts = [];

    /// <summary>Closes the tops of colliders that are too high to step on.</summary>
    private void RemoveTowers()
    {
        _parts = new int[_grid.Count];
        var last = 0;
        for (var cell = 0; cell < _grid.Count; cell++)
        {
            if (_owners[cell] == 0 || _parts[cell] != 0 || IsFloor(cell, ++last))
                continue;
            foreach (var top in _part)
                _grid.Areas[top] = 0;
        }
        _parts = [];
    }

    /// <summary>Whether people walk on this part of the colliders: a low step leads onto it, or nothing beside it lies lower.</summary>
    private bool IsFloor(int start, int number)
    {
        _part.Clear();
        _parts[start] = number;
        _open.Push(start);
        var isJoined = false;
        while (_open.TryPop(out var cell))
        {
            _part.Add(cell);
            foreach (var next in Neighbours(cell))
            {
                if (_grid.Areas[next] == 0 || !_grid.IsLevel(cell, next))
                    continue;
                isJoined |= _owners[next] == 0;
                if (_owners[next] == 0 || _parts[next] != 0)
                    continue;
                _parts[next] = number;
                _open.Push(next);
            }
        }
        return isJoined || !_part.Exists(TowersOverOthers);

        bool TowersOverOthers(int cell)
        {
            foreach (var next in Neighbours(cell))
            {
                if (_parts[next] != number && float.IsFinite(_grid.Heights[next]) && _grid.Heights[next] < _grid.Heights[cell] - NavGrid.MostStep)
                    return true;
            }
            return false;
        }
    }

    private ReadOnlySpan<int> Neighbours(int cell)
    {
        _neighbours[0] = cell + 1;
        _neighbours[1] = cell - 1;
        _neighbours[2] = cell + _grid.Width;
        _neighbours[3] = cell - _grid.Width;
        return _neighbours;
    }

    /// <summary>Closes the outermost cells of high planks and platforms. Colliders count as half a cell wider than they are, so these cells hang in the air.</summary>
    private void KeepOnFloors()
    {
        _part.Clear();
        for (var cell = _grid.Width; cell < _grid.Count - _grid.Width; cell++)
        {
            if (_grid.Areas[cell] == 0 || _owners[cell] == 0)
                continue;
            foreach (var next in Neighbours(cell))
            {
                if (_grid.Heights[next] < _grid.Heights[cell] - (_grid.Areas[next] == Water ? NavGrid.MostStep : NavGrid.HighestFloor))
                    _part.Add(cell);
            }
        }
        foreach (var cell in _part)
            _grid.Areas[cell] = 0;
    }

    /// <summary>Keeps walkers' shoulders off everything that is too high to step on.</summary>
    private void KeepOffWalls()
    {
        // The distance to a collider or a cliff is known exactly. The distance to the side of a floor is not, so the whole cell at its foot is closed.
        _part.Clear();
        for (var cell = _grid.Width; cell < _grid.Count - _grid.Width; cell++)
        {
            if (_grid.Areas[cell] == 0)
                continue;
            foreach (var next in Neighbours(cell))
            {
                if (_grid.Heights[next] > _grid.Heights[cell] + NavGrid.MostStep && !IsExact(next) && !(_grid.IsGround[cell] && _grid.IsGround[next]))
                    _part.Add(cell);
            }
        }
        foreach (var solid in _solids)
        {
            if (solid is ConvexCollider wall && _grid.Areas[_grid.CellAt(wall.Bounds.Center)] == 0)
                KeepOff(wall);
        }
        foreach (var cell in _part)
            _grid.Areas[cell] = 0;
    }

    private bool IsExact(int cell) => _grid.Areas[cell] == 0 && _owners[cell] > 0 && _solids[_owners[cell] - 1] is ConvexCollider;

    private void KeepOff(ConvexCollider wall)
    {
        var bounds = wall.Bounds;
        foreach (var cell in CellsUnder(bounds, WalkerKind.Slim + NavGrid.Side))
        {
            var place = _grid.CenterOf(cell);
            if (_grid.Areas[cell] == 0 || bounds.Max.Y <= place.Y + NavGrid.MostStep || bounds.Min.Y > place.Y + Headroom)
                continue;
            place.Y = Math.Clamp(place.Y + Headroom / 2, bounds.Min.Y, bounds.Max.Y);
            var way = wall.Hull.ClosestPoint(place) - place;
            _grid.Cover(cell, new Vector2(way.X, way.Z).Length());
        }
    }
}
