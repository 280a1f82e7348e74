namespace Tidemark.Game;

/// <summary>Checks that a level with holes to dig has the components that open and fill them.</summary>
internal sealed class HoleCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        foreach (var (path, root) in content.Trees.Where(tree => GameStart.IsLevel(tree.Root)))
        {
            if (root.GetComponentInChildren<ResourceHole>(includeInactive: true) is not null
                && (root.GetComponentInChildren<ResourceHoleManager>(includeInactive: true) is null || root.GetComponentInChildren<FossilResourceHoleDropController>(includeInactive: true) is null))
                yield return content.MistakeAt(path, nameof(Location), "The holes here need a 'ResourceHoleManager' and a 'FossilResourceHoleDropController'.");
        }
    }
}
