namespace Tidemark.Engine;

public enum CanvasMode
{
    /// <summary>Covers the window.</summary>
    Screen,

    /// <summary>Stands in the world like any other thing.</summary>
    World,
}
