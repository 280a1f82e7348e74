using System.Numerics;

namespace Tidemark.Game;

/// <summary>A panel of a wall.</summary>
public sealed class HomeWall : HomeProduct
{
    /// <param name="direction">Where it faces.</param>
    public static HomeWall Create(string id, Vector3 position, Vector3 direction)
    {
        var wall = (HomeWall)HomeWallFactory.Instance.Create(id);
        wall.Transform.Position = position;
        wall.Transform.Forward = direction;
        return wall;
    }
}
