namespace Tidemark.Engine;

/// <summary>How a material is drawn.</summary>
public enum Surface
{
    Solid,

    /// <summary>See-through.</summary>
    Clear,

    /// <summary>See-through, and hidden by solid things in the same place: the preview of something that grows there.</summary>
    Ghost,

    /// <summary>A line around the thing, where its grown shape shows beyond the shape itself.</summary>
    Outline,

    /// <summary>The surface keeps its own colour, whatever the light.</summary>
    Flat,
}
