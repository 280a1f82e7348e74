namespace Tidemark.Engine;

/// <summary>Finds lines that are too long to be read. Those without brackets or a comment are fine, as they cannot be divided.</summary>
internal sealed class LongLineCheck : IContentCheck
{
    private const int Longest = 200;                // letters, as in .editorconfig

    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        var found = new List<ContentError>();
        foreach (var (path, text) in content.Files)
        {
            var number = 0;
            foreach (var line in text.AsSpan().EnumerateLines())
            {
                number++;
                if (line.Length > Longest && line.ContainsAny("{[#"))
                    found.Add(new ContentError(path, number, Longest + 1, $"This line has {line.Length} letters, and at most {Longest} can be read well. Give each part between its brackets a line of its own."));
            }
        }
        return found;
    }
}
