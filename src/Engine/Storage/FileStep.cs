namespace Tidemark.Engine;

/// <summary>What is about to happen to a file that is written or moved.</summary>
public enum FileStep
{
    /// <summary>The content is written into a new file.</summary>
    Write,

    /// <summary>The new file is complete and goes to the disk for good.</summary>
    Flush,

    /// <summary>The new file takes the place of the old one.</summary>
    Rename,

    /// <summary>The new file is in place, and nothing is left to do.</summary>
    Finish,
}
