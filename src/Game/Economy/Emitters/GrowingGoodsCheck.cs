namespace Tidemark.Game;

/// <summary>Goods that grow in a level must be able to grow back, and the HUD must count them.</summary>
internal sealed class GrowingGoodsCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        if (content.Library.FindSettings<GameSettings>() is not { Goods.Count: > 0 } settings)
            yield break;
        foreach (var source in content.ValuesOf<ResourceEmitter>("type"))
        {
            if (Enum.TryParse<ResourceType>(source.Text, out var type) && (settings.GetResourceEmitterSettings(type) is null || settings.GetGoods(type) is not { IsCounted: true }))
                yield return source.Mistake($"{type} grows here, so its line in the settings 'Goods' needs a reviveTime and a counter.");
        }
    }
}
