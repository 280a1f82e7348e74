namespace Tidemark.Engine;

/// <summary>How a material is drawn.</summary>
public enum Surface
{
    Solid,

    /// <summary>See-through.</summary>
    Clear,

    /// <summary>See-through, and moved back a little: else the preview of a building would flicker with the finished one.</summary>
    Ghost,

    /// <summary>A line around the shape of the thing.</summary>
    Outline,

    /// <summary>The same colour in any light.</summary>
    Flat,
}
