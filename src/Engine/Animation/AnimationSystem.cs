namespace Tidemark.Engine;

/// <summary>Moves animators and clip players.</summary>
public sealed class AnimationSystem(World world)
{
    private readonly World _world = world;

    internal void Advance() => _ = _world;
}
