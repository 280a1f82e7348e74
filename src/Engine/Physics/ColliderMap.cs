using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A grid of cells that finds colliders by their place.</summary>
internal sealed class ColliderMap
{
    private const float Side = 4;

    /// <summary>A collider that covers more cells is kept in a list that every search goes through.</summary>
    private const int MostCells = 64;

    /// <summary>The index of the first entry in each cell. That entry leads to the next one.</summary>
    private readonly Dictionary<(int X, int Z), int> _cells = [];
    private readonly List<Collider> _wide = [];
    private Entry[] _entries = new Entry[256];
    private int _entryCount;
    private int _firstFree = -1;
    private int _search;
    private Bounds _covered = new(Vector3.Zero, Vector3.Zero);

    /// <summary>The number of a new search. Colliders remember it, so that no search finds them twice.</summary>
    public int BeginSearch() => ++_search;

    /// <summary>Adds the collider, or updates its place.</summary>
    public void Put(Collider collider)
    {
        // A collider that only rises stays in the same cells. If its new height were not included here, rays would miss it.
        _covered = _covered.Include(collider.PlacedBounds);
        var cells = CellRange.Of(collider.PlacedBounds, Side);
        if (cells == collider.Cells)
            return;
        Remove(collider);
        collider.Cells = cells;
        if (cells.Count > MostCells)
        {
            _wide.Add(collider);
            return;
        }
        for (var x = cells.MinX; x <= cells.MaxX; x++)
        {
            for (var z = cells.MinZ; z <= cells.MaxZ; z++)
                Add((x, z), collider);
        }
    }

    public void Remove(Collider collider)
    {
        var cells = collider.Cells;
        collider.Cells = CellRange.None;
        if (cells.Count > MostCells)
        {
            _wide.Remove(collider);
            return;
        }
        for (var x = cells.MinX; x <= cells.MaxX; x++)
        {
            for (var z = cells.MinZ; z <= cells.MaxZ; z++)
                Remove((x, z), collider);
        }
    }

    /// <summary>Appends the colliders that may touch the box. Those that already have the number of this search are left out.</summary>
    public void Find(in Bounds area, int search, List<Collider> found)
    {
        Collect(_wide, search, found);
        var cells = CellRange.Of(area, Side);
        if (cells.Count > _cells.Count)
        {
            foreach (var first in _cells.Values)
                Collect(first, search, found);
            return;
        }
        for (var x = cells.MinX; x <= cells.MaxX; x++)
        {
            for (var z = cells.MinZ; z <= cells.MaxZ; z++)
                Collect(_cells.GetValueOrDefault((x, z), -1), search, found);
        }
    }

    /// <summary>Appends the colliders that the ray may meet.</summary>
    public void FindAlong(Vector3 from, Vector3 direction, float length, List<Collider> found)
    {
        var search = BeginSearch();
        Collect(_wide, search, found);
        var (start, end) = (0f, length);
        if (!_covered.Cut(from, direction, ref start, ref end))
            return;
        var line = new GridLine(Cell(from + direction * start), Cell(from + direction * end));
        do
            Collect(_cells.GetValueOrDefault((line.X, line.Z), -1), search, found);
        while (line.MoveNext());

        static Vector2 Cell(Vector3 point) => new Vector2(point.X, point.Z) / Side;
    }

    private static void Collect(List<Collider> colliders, int search, List<Collider> found)
    {
        foreach (var collider in colliders)
            Collect(collider, search, found);
    }

    private static void Collect(Collider collider, int search, List<Collider> found)
    {
        if (collider.SeenBy == search)
            return;
        collider.SeenBy = search;
        found.Add(collider);
    }

    private void Collect(int entry, int search, List<Collider> found)
    {
        for (; entry >= 0; entry = _entries[entry].Next)
            Collect(_entries[entry].Collider, search, found);
    }

    private void Add((int X, int Z) cell, Collider collider)
    {
        var entry = _firstFree;
        if (entry >= 0)
        {
            _firstFree = _entries[entry].Next;
        }
        else
        {
            if (_entryCount == _entries.Length)
                Array.Resize(ref _entries, _entryCount * 2);
            entry = _entryCount++;
        }
        _entries[entry] = new Entry(collider, _cells.GetValueOrDefault(cell, -1));
        _cells[cell] = entry;
    }

    private void Remove((int X, int Z) cell, Collider collider)
    {
        var (previous, entry) = (-1, _cells[cell]);
        while (_entries[entry].Collider != collider)
            (previous, entry) = (entry, _entries[entry].Next);
        var next = _entries[entry].Next;
        if (previous >= 0)
            _entries[previous].Next = next;
        else if (next >= 0)
            _cells[cell] = next;
        else
            _cells.Remove(cell);
        _entries[entry] = new Entry(null!, _firstFree);
        _firstFree = entry;
    }

    private record struct Entry(Collider Collider, int Next);
}
