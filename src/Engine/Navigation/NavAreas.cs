namespace Tidemark.Engine;

/// <summary>The kinds of places, which decide who can walk or sail there. A mask has one bit for each.</summary>
public static class NavAreas
{
    private static readonly string[] All = ["Walkable", "Not Walkable", "Jump", "Water", "EnemyGround"];

    public static IReadOnlyList<string> Names => All;

    /// <summary>The number of the area, or -1 when none has the name.</summary>
    public static int IndexOf(string name) => Array.IndexOf(All, name);
}
