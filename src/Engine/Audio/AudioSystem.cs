namespace Tidemark.Engine;

/// <summary>Plays sounds on real time.</summary>
public sealed class AudioSystem(World world)
{
    private readonly World _world = world;

    internal void Advance() => _ = _world;
}
