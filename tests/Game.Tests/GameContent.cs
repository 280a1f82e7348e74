namespace Tidemark.Game.Tests;

/// <summary>The content of the game itself, for tests that play with the real thing.</summary>
internal static class GameContent
{
    /// <summary>The content as players have it, for all tests that add nothing.</summary>
    public static readonly ContentLibrary Shared = Read();

    /// <summary>A fresh copy, for a test that adds files of its own.</summary>
    public static ContentLibrary Read()
    {
        var content = new ContentLibrary(typeof(Helpers).Assembly, typeof(GameContent).Assembly);
        content.AddFolder(new Platform().ContentFolder);
        return content;
    }

    /// <summary>The content with more files, by their names. A file without a text is left out.</summary>
    public static ContentLibrary With(params (string Name, string? Text)[] files)
    {
        var content = Read();
        foreach (var (name, text) in files)
        {
            if (text is not null)
                content.AddText(name, text);
        }
        return content;
    }
}
