namespace Tidemark.Engine;

/// <summary>The part of the parent that a box holds on to.</summary>
public enum Anchor
{
    Center,
    Left,
    Right,
    Top,
    Bottom,
    TopLeft,
    TopRight,
    BottomLeft,
    BottomRight,

    /// <summary>Covers the parent.</summary>
    Stretch,

    /// <summary>As wide as the parent, at its top.</summary>
    TopEdge,
    BottomEdge,

    /// <summary>As high as the parent, at its left.</summary>
    LeftEdge,
    RightEdge,

    /// <summary>As wide as the parent, at half its height.</summary>
    Across,

    /// <summary>As high as the parent, at half its width.</summary>
    Upright,
}
