namespace Tidemark.Game;

/// <summary>What a factory does with returned products.</summary>
public enum FactoryPoolType
{
    /// <summary>Keeps returned products for the next request.</summary>
    Default = 0,

    /// <summary>Keeps returned products for the next request, until <see cref="IBaseFactory.UnloadInactiveProducts"/> destroys them.</summary>
    Unloadable = 1,

    /// <summary>Destroys returned products.</summary>
    Disabled = 2,
}
