namespace Tidemark.Engine;

/// <summary>How light meets a material.</summary>
public enum Surface
{
    Solid,

    /// <summary>See-through.</summary>
    Clear,

    /// <summary>See-through, and hidden by solid things in the same place: the preview of something that grows there.</summary>
    Ghost,

    /// <summary>An outline: the shape grown a little and seen from inside.</summary>
    Outline,

    /// <summary>The surface keeps its own colour, whatever the light.</summary>
    Flat,
}
