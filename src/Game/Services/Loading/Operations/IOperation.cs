namespace Tidemark.Game;

/// <summary>An operation that can be tried again, and remembers the result of the last attempt.</summary>
public interface IOperation
{
    string? Tag { get; }
    OperationStatus Status { get; }

    /// <summary>The reason why the last attempt failed; null if it did not.</summary>
    Exception? Exception { get; }

    IProgressView? ProgressView { get; }
}
