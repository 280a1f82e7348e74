namespace Tidemark.Game;

public enum ServiceBindingOptions
{
    None = 0,

    /// <summary>No other service may bind to the same abstraction.</summary>
    Exclusive = 1,
}
