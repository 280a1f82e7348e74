namespace Tidemark.Game.Tests;

/// <summary>The content of the game itself, for tests that play with the real thing.</summary>
internal static class GameContent
{
    /// <summary>Read once for tests that only look settings up. Each world has settings of its own, but prefabs belong to one thread.</summary>
    public static readonly ContentLibrary Shared = Read();

    public static ContentLibrary Read()
    {
        var content = new ContentLibrary(typeof(Helpers).Assembly, typeof(GameContent).Assembly);
        content.AddFolder(new Platform().ContentFolder);
        return content;
    }
}
