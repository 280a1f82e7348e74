namespace Tidemark.Engine;

/// <summary>
/// A rule that the game adds to those of the reader. Its class needs no registration: every check of the content makes one
/// and asks it.
/// </summary>
public interface IContentCheck
{
    IEnumerable<ContentError> FindMistakes(WrittenContent content);
}
