namespace Tidemark.Engine;

/// <summary>Moves values over time.</summary>
public sealed class TweenSystem(World world)
{
    private readonly World _world = world;

    internal void Advance() => _ = _world;
}
