namespace Tidemark.Game;

public enum ServiceBindingOptions
{
    None = 0,

    /// <summary>Nobody else may bind to the same abstraction.</summary>
    Exclusive = 1,
}
