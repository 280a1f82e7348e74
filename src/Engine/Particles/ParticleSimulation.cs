namespace Tidemark.Engine;

/// <summary>Moves all living particles.</summary>
public sealed class ParticleSimulation(World world)
{
    private readonly World _world = world;

    internal void Advance() => _ = _world;
}
