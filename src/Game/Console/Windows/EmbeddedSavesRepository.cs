namespace Tidemark.Game;

/// <summary>Saves that come with the game, each from another point of the story.</summary>
public static class EmbeddedSavesRepository
{
    private const string RepositoryFilename = "_EmbeddedSavesRepository.txt";

    /// <summary>The paths of the saves, up to the first empty line of their list.</summary>
    public static IEnumerable<string> GetAllLevels()
    {
        using var list = new StringReader(World.Current.Content.ReadText(RepositoryFilename) ?? "");
        while (list.ReadLine() is { Length: > 0 } path)
            yield return path;
    }

    /// <summary>A save as JSON text; null if there is no such file.</summary>
    public static byte[]? Read(string path) => World.Current.Content.ReadBytes(Path.GetFileName(path) + ".json");
}
