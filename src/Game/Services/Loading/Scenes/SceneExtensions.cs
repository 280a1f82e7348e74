namespace Tidemark.Game;

internal static class SceneExtensions
{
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
