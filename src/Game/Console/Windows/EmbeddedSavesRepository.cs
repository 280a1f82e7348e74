namespace Tidemark.Game;

/// <summary>The saves that come with the game, to begin anywhere on the road.</summary>
public static class EmbeddedSavesRepository
{
    private const string RepositoryFilename = "_EmbeddedSavesRepository.txt";

    /// <summary>Their paths in the order of the list, which an empty line ends.</summary>
    public static IEnumerable<string> GetAllLevels()
    {
        using var list = new StringReader(World.Current.Content.ReadText(RepositoryFilename) ?? "");
        while (list.ReadLine() is { Length: > 0 } path)
            yield return path;
    }

    /// <summary>The whole save as JSON text; none without such a file.</summary>
    public static byte[]? Read(string path) => World.Current.Content.ReadBytes(Path.GetFileName(path) + ".json");
}
