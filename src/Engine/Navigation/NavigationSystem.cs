namespace Tidemark.Engine;

/// <summary>Where characters can walk, and how they get there.</summary>
public sealed class NavigationSystem(World world)
{
    private readonly World _world = world;

    /// <summary>Lets agents walk.</summary>
    internal void Step() => _ = _world;
}
