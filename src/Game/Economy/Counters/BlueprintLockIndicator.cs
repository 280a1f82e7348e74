namespace Tidemark.Game;

/// <summary>Tells at a site that a blueprint is needed.</summary>
public sealed class BlueprintLockIndicator : FactoryProduct
{
    [Authored(IsMain = true)] private Image _icon = null!;
    [Authored] private SceneObject? _padlock;       // seen until the player has the blueprint

    /// <summary>A card that shows the product once the player has the blueprint. A blueprint with a picture of its own needs no card.</summary>
    [Authored] private SceneObject? _call;
    [Authored] private Image? _product;             // the product's picture on the card

    private Sprite? _common;                        // the icon of blueprints that have no picture of their own

    /// <summary>Whether the player still lacks the blueprint.</summary>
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
