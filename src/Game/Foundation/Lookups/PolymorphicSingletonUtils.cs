namespace Tidemark.Game;

internal static class PolymorphicSingletonUtils
{
    public static void AssertInstanceExists<TImplementation>(object? instance, bool allowNull)
    {
        if (!allowNull && !EngineObject.Exists(instance))
            throw new NullReferenceException($"Failed to create singleton instance of {typeof(TImplementation).DisplayName()}.");
    }
}
