namespace Tidemark.Engine;

/// <summary>How a material is drawn.</summary>
public enum Surface
{
    Solid,

    /// <summary>See-through.</summary>
    Clear,

    /// <summary>See-through, and hidden by solid things in the same place. Else the preview of a building would flicker with the finished one.</summary>
    Ghost,

    /// <summary>A line around the thing, where its grown shape shows beyond the shape itself.</summary>
    Outline,

    /// <summary>The surface keeps its own colour, whatever the light.</summary>
    Flat,
}
