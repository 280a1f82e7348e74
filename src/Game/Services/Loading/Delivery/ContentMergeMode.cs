namespace Tidemark.Game;

/// <summary>What several keys mean together.</summary>
public enum ContentMergeMode
{
    /// <summary>The first key that names anything.</summary>
    UseFirst,

    /// <summary>Everything that any of them names.</summary>
    Union,

    /// <summary>Only what all of them name.</summary>
    Intersection,
}
