using System.Numerics;

namespace Tidemark.Game;

/// <summary>A sample of a wall, shown where the player can buy or find such walls.</summary>
public sealed class HomeWall : HomeProduct
{
    [Authored] private ModelRecipe _doorMesh = null!;       // a wall with a doorway; there is only one for all kinds of walls

    private ModelRecipe? _wallMesh;

    private Model Model => field ??= GetComponentInChildren<Model>()!;

    /// <inheritdoc cref="Initialize"/>
    public static HomeWall Create(string id, Vector3 position, Vector3 direction, bool isDoor)
    {
        var wall = (HomeWall)HomeWallFactory.Instance.Create(id);
        wall.Initialize(position, direction, isDoor);
        return wall;
    }

    /// <param name="direction">Where the wall faces.</param>
    /// <param name="isDoor">Whether the wall has a doorway.</param>
    public void Initialize(Vector3 position, Vector3 direction, bool isDoor)
    {
        _wallMesh ??= Model.Shape;
        Model.Shape = isDoor ? _doorMesh : _wallMesh;
        Transform.Position = position;
        Transform.Forward = direction;
    }
}
