namespace Tidemark.Game;

/// <summary>Which content several keys stand for.</summary>
public enum ContentMergeMode
{
    /// <summary>The content of the first key that has any.</summary>
    UseFirst,

    /// <summary>The content of all keys together.</summary>
    Union,

    /// <summary>Only content that belongs to all keys.</summary>
    Intersection,
}
