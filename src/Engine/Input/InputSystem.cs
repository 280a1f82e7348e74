namespace Tidemark.Engine;

/// <summary>Keys, pointers and the actions bound to them.</summary>
public sealed class InputSystem(World world)
{
    private readonly World _world = world;

    /// <summary>Works in what has arrived since the last tick and raises actions.</summary>
    internal void Advance() => _ = _world;
}
