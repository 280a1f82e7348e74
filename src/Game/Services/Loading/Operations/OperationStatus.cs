namespace Tidemark.Game;

/// <summary>How an operation stands. It says so instead of throwing.</summary>
public enum OperationStatus
{
    None = 0,
    Running = 1,
    Succeeded = 2,
    Failed = 3,
}
