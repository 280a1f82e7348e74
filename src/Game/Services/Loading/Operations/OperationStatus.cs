namespace Tidemark.Game;

/// <summary>The state of an <see cref="IOperation"/>.</summary>
public enum OperationStatus
{
    None = 0,
    Running = 1,
    Succeeded = 2,
    Failed = 3,
}
