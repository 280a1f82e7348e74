namespace Tidemark.Game.Cloud;

/// <summary>Ids are credentials here: each alone signs in to its account.</summary>
internal static class Identity
{
    private const int ShownLength = 4;

    /// <summary>Enough of an id to tell two apart in a log.</summary>
    public static string Mask(string id) => id.Length > 2 * ShownLength ? id[..ShownLength] + "***" : "***";
}
