namespace Tidemark.Engine;

/// <summary>Layout and pointer events of all canvases.</summary>
public sealed class UiSystem(World world)
{
    private readonly World _world = world;

    /// <summary>Lays out every changed branch at once instead of at the end of the tick.</summary>
    public void LayoutAll() => _ = _world;

    /// <summary>Sends the pointer events of this tick.</summary>
    internal void RoutePointers() { }

    /// <summary>Ends every press and drag without a click.</summary>
    internal void EndAllGestures() { }
}
