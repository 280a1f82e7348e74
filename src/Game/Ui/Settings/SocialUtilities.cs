namespace Tidemark.Game;

/// <summary>Shortens the ids of players. The games service puts a mark before some of them.</summary>
public static class SocialUtilities
{
    private const string Mark = "T:_";
    private const int ShortLength = 10;

    public static string TrimSocialID(string id) => id.StartsWith(Mark, StringComparison.Ordinal) ? id[Mark.Length..] : id;

    /// <summary>The beginning of the id, no longer than a player can read out.</summary>
    public static string TrimShortSocialID(string id) => TrimSocialID(id) is { Length: > ShortLength } own ? own[..ShortLength] : TrimSocialID(id);
}
