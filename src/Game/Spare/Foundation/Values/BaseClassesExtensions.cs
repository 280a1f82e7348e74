namespace Tidemark.Game;

public static class BaseClassesExtensions
{
    /// <param name="text">Two to four numbers with dots between.</param>
    public static Version ToVersion(this string text) => Version.Parse(text);
}
