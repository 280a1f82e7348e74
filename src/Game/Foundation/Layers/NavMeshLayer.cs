namespace Tidemark.Game;

/// <summary>The numbers of the kinds of ground. The kind decides who can walk or sail there.</summary>
public static class NavMeshLayer
{
    public static readonly int Walkable = NavAreas.IndexOf("Walkable");
    public static readonly int NotWalkable = NavAreas.IndexOf("Not Walkable");
    public static readonly int Jump = NavAreas.IndexOf("Jump");
    public static readonly int Water = NavAreas.IndexOf("Water");
    public static readonly int EnemyGround = NavAreas.IndexOf("EnemyGround");
}
