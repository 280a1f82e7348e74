namespace Tidemark.Game;

/// <summary>Holes need a manager that opens them, or those in zones are never seen, and a controller that fills them, or they give nothing.</summary>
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
