namespace Tidemark.Game;

/// <summary>How long an instance of a service is used.</summary>
public enum ServiceLifetime
{
    /// <summary>One instance for the whole container.</summary>
    Singleton = 0,

    /// <summary>One instance for each scope.</summary>
    Scoped = 1,

    /// <summary>A new instance for each request.</summary>
    Transient = 2,
}
