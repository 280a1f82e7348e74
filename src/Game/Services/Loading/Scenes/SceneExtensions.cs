namespace Tidemark.Game;

internal static class SceneExtensions
{
    /// <summary>The first component of a type on one of the scene's top objects.</summary>
    public static T? FindInRoots<T>(this Scene scene) where T : class
    {
        foreach (var root in scene.Roots)
        {
            if (root.GetComponent<T>() is { } found)
                return found;
        }
        return null;
    }
}
