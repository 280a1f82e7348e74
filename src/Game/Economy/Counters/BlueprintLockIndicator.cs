namespace Tidemark.Game;

/// <summary>Tells at a site that a blueprint is needed.</summary>
public sealed class BlueprintLockIndicator : FactoryProduct
{
    [Authored(IsMain = true)] private Image _icon = null!;

    public static BlueprintLockIndicator Create(string productId, Transform parent)
    {
        var indicator = (BlueprintLockIndicator)BlueprintLockIndicatorFactory.Instance.Create(parent);
        if (GameSettings.Instance.GetBlueprintIcon(productId) is { } icon)
            indicator._icon.Sprite = icon;
        return indicator;
    }
}
