using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Goes through the cells of a grid that a straight line crosses. Each step leads across a side of a cell, not a corner.</summary>
internal struct GridLine
{
    private readonly int _stepX, _stepZ;
    private readonly float _paceX, _paceZ;
    private int _leftX, _leftZ;
    private float _nextX, _nextZ;

    /// <summary>Both ends are measured in cells.</summary>
    public GridLine(Vector2 from, Vector2 to)
    {
        (X, Z) = ((int)MathF.Floor(from.X), (int)MathF.Floor(from.Y));
        var (crossX, crossZ) = ((int)MathF.Floor(to.X) - X, (int)MathF.Floor(to.Y) - Z);
        (_stepX, _stepZ) = (Math.Sign(crossX), Math.Sign(crossZ));
        (_leftX, _leftZ) = (Math.Abs(crossX), Math.Abs(crossZ));
        (_paceX, _paceZ) = (1 / MathF.Abs(to.X - from.X), 1 / MathF.Abs(to.Y - from.Y));
        _nextX = (_stepX > 0 ? X + 1 - from.X : from.X - X) * _paceX;
        _nextZ = (_stepZ > 0 ? Z + 1 - from.Y : from.Y - Z) * _paceZ;
    }

    public int X { get; private set; }
    public int Z { get; private set; }

    /// <summary>Goes on to the next cell; false when the line ends in this one.</summary>
    public bool MoveNext()
    {
        if (_leftX == 0 && _leftZ == 0)
            return false;
        if (_leftZ == 0 || (_leftX > 0 && _nextX <= _nextZ))
        {
            X += _stepX;
            _nextX += _paceX;
            _leftX--;
        }
        else
        {
            Z += _stepZ;
            _nextZ += _paceZ;
            _leftZ--;
        }
        return true;
    }
}
