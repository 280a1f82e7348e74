namespace Tidemark.Game;

/// <summary>How long a service lives once it is made.</summary>
public enum ServiceLifetime
{
    /// <summary>One for the whole container.</summary>
    Singleton = 0,

    /// <summary>One for each scope.</summary>
    Scoped = 1,

    /// <summary>A new one for each request.</summary>
    Transient = 2,
}
