namespace Tidemark.Engine;

/// <summary>Colliders, bodies and rays.</summary>
public sealed class PhysicsSystem(World world)
{
    private readonly World _world = world;

    /// <summary>Moves bodies and reports triggers.</summary>
    internal void Step() => _ = _world;
}
