namespace Tidemark.Game;

/// <summary>The state of an operation, which never throws an exception.</summary>
public enum OperationStatus
{
    None = 0,
    Running = 1,
    Succeeded = 2,
    Failed = 3,
}
