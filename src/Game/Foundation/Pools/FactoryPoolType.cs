namespace Tidemark.Game;

/// <summary>What a factory does with products that come back.</summary>
public enum FactoryPoolType
{
    /// <summary>Keeps them for the next request.</summary>
    Default = 0,

    /// <summary>Keeps them until <see cref="IBaseFactory.UnloadInactiveProducts"/>.</summary>
    Unloadable = 1,

    /// <summary>Destroys them.</summary>
    Disabled = 2,
}
