namespace Tidemark.Engine;

/// <summary>Looks through all content for one kind of mistake. Classes that implement this need no registration.</summary>
public interface IContentCheck
{
    IEnumerable<ContentError> FindMistakes(WrittenContent content);
}
