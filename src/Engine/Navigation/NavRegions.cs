namespace Tidemark.Engine;

/// <summary>Tells which places are joined for one kind of walker, so that nobody searches a whole island for a place behind a closed door.</summary>
internal sealed class NavRegions
{
    private readonly Stack<int> _open = new();
    private readonly List<int> _sizes = [];
    private int[] _numbers = [];
    private NavGrid? _grid;
    private WalkerKind _kind;
    private int _version;

    public bool Knows(NavGrid grid, in WalkerKind kind) => _grid == grid && _version == grid.Version && _kind == kind;

    public bool AreJoined(int first, int second) => _numbers[first] == _numbers[second];

    /// <summary>How many cells are joined to a cell; 0 where nobody can stand.</summary>
    public int GetSize(int cell) => _numbers[cell] == 0 ? 0 : _sizes[_numbers[cell]];

    public void Find(NavGrid grid, in WalkerKind kind)
    {
        (_grid, _version, _kind) = (grid, grid.Version, kind);
        if (_numbers.Length != grid.Count)
            _numbers = new int[grid.Count];
        else
            Array.Clear(_numbers);
        _sizes.Clear();
        _sizes.Add(0);
        for (var cell = 0; cell < grid.Count; cell++)
        {
            if (_numbers[cell] == 0 && grid.IsFree(cell, kind))
                Fill(cell, _sizes.Count);
        }
    }

    private void Fill(int start, int number)
    {
        _numbers[start] = number;
        _open.Push(start);
        _sizes.Add(0);
        while (_open.TryPop(out var cell))
        {
            _sizes[number]++;
            Visit(cell, cell + 1, number);
            Visit(cell, cell - 1, number);
            Visit(cell, cell + _grid!.Width, number);
            Visit(cell, cell - _grid.Width, number);
        }
    }

    private void Visit(int from, int cell, int number)
    {
        if (_numbers[cell] != 0 || !_grid!.IsFree(cell, _kind) || !_grid.IsLevel(from, cell))
            return;
        _numbers[cell] = number;
        _open.Push(cell);
    }
}
