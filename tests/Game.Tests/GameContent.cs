namespace Tidemark.Game.Tests;

/// <summary>The content of the game itself, for tests that play with the real thing.</summary>
internal static class GameContent
{
    public static ContentLibrary Read()
    {
        var content = new ContentLibrary(typeof(Helpers).Assembly);
        content.AddFolder(new Platform().ContentFolder);
        return content;
    }
}
