namespace Tidemark.Game;

/// <summary>The bits of the areas in <see cref="NavMeshLayer"/>.</summary>
public static class NavMeshLayerMask
{
    public static readonly int Walkable = Mask(NavMeshLayer.Walkable);
    public static readonly int NotWalkable = Mask(NavMeshLayer.NotWalkable);
    public static readonly int Jump = Mask(NavMeshLayer.Jump);
    public static readonly int Water = Mask(NavMeshLayer.Water);
    public static readonly int EnemyGround = Mask(NavMeshLayer.EnemyGround);

    public static int Mask(int area) => 1 << area;
}
