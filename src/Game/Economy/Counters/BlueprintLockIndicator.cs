namespace Tidemark.Game;

/// <summary>Tells at a site that a blueprint is needed.</summary>
public sealed class BlueprintLockIndicator : FactoryProduct
{
    [Authored(IsMain = true)] private Image _icon = null!;

    private Sprite? _common;                        // for products without a picture

    public static BlueprintLockIndicator Create(string productId, Transform parent)
    {
        var indicator = BlueprintLockIndicatorFactory.Instance.Create(parent);
        indicator._icon.Sprite = GameSettings.Instance.GetBlueprintIcon(productId) ?? indicator._common;
        return indicator;
    }

    protected override void OnCreated() => _common = _icon.Sprite;
}
