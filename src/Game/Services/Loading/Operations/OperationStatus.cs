namespace Tidemark.Game;

/// <summary>The state of an <see cref="IOperation"/>, which also keeps the reason of a failure.</summary>
public enum OperationStatus
{
    None = 0,
    Running = 1,
    Succeeded = 2,
    Failed = 3,
}
