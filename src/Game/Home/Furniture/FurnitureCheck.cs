namespace Tidemark.Game;

/// <summary>Checks that every piece for the home has a price and a kind.</summary>
internal sealed class FurnitureCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        var priced = content.Names(new FurnitureNames());
        var shown = content.TextsOf<HomePartContentDescriptor>("id").ToHashSet();
        return
        [
            .. content.ValuesOf<HomePartContentDescriptor>("id").Where(piece => !priced.Contains(piece.Text))
                .Select(piece => piece.Mistake($"'homePartEconomyDescriptors' lacks '{piece.Text}'.{Suggestion.For(piece.Text, priced)}")),
            .. content.ValuesOf<HomePartEconomyDescriptor>("id").Where(piece => !shown.Contains(piece.Text))
                .Select(piece => piece.Mistake($"'homePartContentDescriptors' lacks '{piece.Text}'.{Suggestion.For(piece.Text, shown)}")),
        ];
    }
}
