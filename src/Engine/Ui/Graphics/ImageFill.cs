namespace Tidemark.Engine;

/// <summary>How an image shows only a part of itself, as bars and timers do.</summary>
public enum ImageFill
{
    Whole,

    /// <summary>From the left.</summary>
    Bar,

    /// <summary>From the bottom.</summary>
    UprightBar,

    /// <summary>Clockwise from the top.</summary>
    Ring,
}
