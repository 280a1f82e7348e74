namespace Tidemark.Game;

/// <summary>Checks that each listed mission exists, and is listed once.</summary>
internal sealed class MissionListCheck : IContentCheck
{
    private const string Land = "Dynamic-PurchaseCell-";

    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        var products = content.Names(new ProductNames());
        string[] missions = [.. content.Trees.Where(tree => tree.Root.GetComponent<Mission>() is not null).Select(tree => tree.Root.Name)];
        var listed = new HashSet<string>();
        foreach (var mission in content.ValuesOf<MissionsList>("missions"))
        {
            if (!listed.Add(mission.Text))
                yield return mission.Mistake($"'{mission.Text}' stands in a list already, and whoever has done it there has done it here too.");
            if (mission.Text.StartsWith(Land, StringComparison.Ordinal))
            {
                var land = mission.Text[Land.Length..];
                if (!products.Contains(land))
                    yield return mission.Mistake($"There is no product '{land}'.{Suggestion.For(land, products)}");
            }
            else if (!mission.Text.StartsWith(MissionsManager.Dynamic, StringComparison.Ordinal) && !missions.Contains(mission.Text))
            {
                yield return mission.Mistake($"A mission needs a prefab of its name, and there is no '{mission.Text}'.{Suggestion.For(mission.Text, missions)}");
            }
        }
    }
}
