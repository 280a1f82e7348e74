namespace Tidemark.Engine;

/// <summary>
/// Looks through all content for one kind of mistake. Its class needs no registration: whenever the content is checked, an object of each
/// such class is made and asked.
/// </summary>
public interface IContentCheck
{
    IEnumerable<ContentError> FindMistakes(WrittenContent content);
}
