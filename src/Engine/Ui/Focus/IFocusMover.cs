using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A widget that can use the arrow keys itself while it has the focus.</summary>
public interface IFocusMover
{
    /// <returns>Whether the widget has used the key. Otherwise the focus goes on to the neighbour.</returns>
    bool Move(Vector2 way);
}
