namespace Tidemark.Game;

internal static class SceneExtensions
{
    /// <summary>The first component of the type on an object at the top of the scene.</summary>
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
