namespace Tidemark.Game;

/// <summary>Every product needs a price. A price must not name the same goods twice, nor one of the old kinds of fish.</summary>
internal sealed class PriceCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        if (content.Library.FindSettings<GameSettings>() is not { } settings)
            yield break;
        var products = content.ValuesOf<ProductEconomyDescriptor>("id").DistinctBy(product => product.Text).ToDictionary(product => product.Text);
        foreach (var product in settings.PriceDescriptors)
        {
            if (product.Price.Count == 0)
                yield return products[product.Id].Mistake($"'{product.Id}' has no price, so its site builds itself.");
            if (product.Price.Exists(part => part.Type is ResourceType.Fish2 or ResourceType.Fish3))
                yield return products[product.Id].Mistake($"'{product.Id}' costs a fish that is gone. Write 'Fish'.");
            if (product.Price.DistinctBy(part => part.Type).Count() != product.Price.Count)
                yield return products[product.Id].Mistake($"The price of '{product.Id}' names the same goods twice.");
        }
    }
}
