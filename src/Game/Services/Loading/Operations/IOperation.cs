namespace Tidemark.Game;

/// <summary>Something that can be tried again, and that remembers how the last try went.</summary>
public interface IOperation
{
    string? Tag { get; }
    OperationStatus Status { get; }

    /// <summary>Why the last try failed.</summary>
    Exception? Exception { get; }

    IProgressView? ProgressView { get; }
}
