namespace Tidemark.Game;

/// <summary>Each monument from the museum needs a price in fossils, and a bonus that it gives.</summary>
internal sealed class MonumentCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        var products = content.Names(new ProductNames());
        var boosts = content.TextsOf<ProductBoost>("type").ToHashSet();
        foreach (var monument in content.ValuesOf<MonumentBlueprintDescription>("blueprintId").Where(monument => !products.Contains(monument.Text + "Blueprint")))
            yield return monument.Mistake($"The fossils for '{monument.Text}' are the price of a product '{monument.Text}Blueprint', which is missing.");
        foreach (var monument in content.ValuesOf<MonumentBlueprintDescription>("monumentType").Where(monument => !boosts.Contains(monument.Text)))
            yield return monument.Mistake($"'productBoosts' needs a line for {monument.Text}.");
    }
}
