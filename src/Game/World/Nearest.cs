namespace Tidemark.Game;

/// <summary>What lies nearest to the hero, for whoever wants to point at it.</summary>
public static class Nearest
{
    /// <summary>An open gate to a cave; none where the level has no gates.</summary>
    public static Transform? Cave => null;

    /// <summary>The lighthouse, once it is built.</summary>
    public static Transform? Lighthouse => null;
}
