using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Lets touches through at some places, such as the hole in a shade.</summary>
public interface IPointerFilter
{
    /// <param name="screen">In pixels from the lower left corner.</param>
    /// <returns>Whether the element takes a touch at this place. Otherwise the touch goes to what lies behind the element.</returns>
    bool Accepts(Vector2 screen, Camera? camera);
}
