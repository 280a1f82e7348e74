namespace Tidemark.Game;

/// <summary>Throws an error that names the missing object, when a look-up must not return null.</summary>
internal static class PolymorphicSingletonUtils
{
    public static void AssertInstanceExists<TImplementation>(object? instance, bool allowNull) =>
        Assert<TImplementation>(instance is not null || allowNull);

    /// <summary>As <see cref="AssertInstanceExists"/>, but a destroyed object counts as missing too.</summary>
    public static void AssertEngineInstanceExists<TImplementation>(EngineObject? instance, bool allowNull) =>
        Assert<TImplementation>(instance.IsAlive() || allowNull);

    private static void Assert<TImplementation>(bool isFine)
    {
        if (!isFine)
            throw new NullReferenceException($"Failed to create singleton instance of {typeof(TImplementation).DisplayName()}.");
    }
}
