namespace Tidemark.Engine;

/// <summary>
/// A check of the content that the game adds to those of the engine. Its class needs no registration: whenever the content is checked, an
/// object of each such class is made and asked.
/// </summary>
public interface IContentCheck
{
    IEnumerable<ContentError> FindMistakes(WrittenContent content);
}
