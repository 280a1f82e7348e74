namespace Tidemark.Game;

/// <summary>Tells at a site that a blueprint is needed.</summary>
public sealed class BlueprintLockIndicator : FactoryProduct
{
    [Authored(IsMain = true)] private Image _icon = null!;
    [Authored] private SceneObject? _padlock;       // until the player has the blueprint
    [Authored] private SceneObject? _call;          // shown after that, if the icon does not tell this site from others
    [Authored] private Image? _product;             // the picture of the product, on the call

    private Sprite? _common;                        // for products whose blueprint has no picture

    /// <summary>Whether the player has yet to find the blueprint. Otherwise he only has to bring it here.</summary>
    public bool IsLocked
    {
        set
        {
            _padlock?.SetActive(value);
            _call?.SetActive(!value && _icon.Sprite == _common);
        }
    }

    public static BlueprintLockIndicator Create(string productId, Transform parent)
    {
        var indicator = BlueprintLockIndicatorFactory.Instance.Create(parent);
        indicator._icon.Sprite = GameSettings.Instance.GetBlueprintIcon(productId) ?? indicator._common;
        indicator._product?.Sprite = GameSettings.Instance.GetProductIcon(productId);
        return indicator;
    }

    protected override void OnCreated() => _common = _icon.Sprite;
}
