namespace Tidemark.Engine;

/// <summary>One value as it is written: a text, a list, names with values, or nothing.</summary>
internal sealed class ContentNode(ContentPlace place)
{
    public ContentPlace Place { get; } = place;
    public string? Text { get; init; }
    public List<ContentNode>? Items { get; init; }
    public List<ContentEntry>? Entries { get; init; }
    public bool IsEmpty => Text is null && Items is null && Entries is null;

    public ContentNode? Find(string key)
    {
        if (Entries is null)
            return null;
        foreach (var entry in Entries)
        {
            if (entry.Key == key)
                return entry.Value;
        }
        return null;
    }
}
