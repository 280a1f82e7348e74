namespace Tidemark.Engine;

/// <summary>Knows what can be seen and hands it over as <see cref="Pictures"/>, one for each camera.</summary>
public sealed class GraphicsSystem(World world)
{
    private readonly World _world = world;
    private readonly List<CameraPicture> _pictures = [];

    /// <summary>What each camera sees since the last tick, in the order in which to draw them.</summary>
    public IReadOnlyList<CameraPicture> Pictures => _pictures;

    /// <summary>Finds out what each camera sees and announces changes.</summary>
    internal void FindVisible() => _ = _world;

    /// <summary>Fills <see cref="Pictures"/>.</summary>
    internal void HandOver() { }
}
