using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A widget that can use the arrows itself while the focus is on it.</summary>
public interface IFocusMover
{
    /// <returns>Whether the widget has used the arrow; else the focus goes on to the neighbour.</returns>
    bool Move(Vector2 way);
}
