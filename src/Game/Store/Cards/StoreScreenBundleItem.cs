using System.Globalization;

namespace Tidemark.Game;

/// <summary>A tile on a card of the store. It shows one of the things in a pack, and how many the player gets.</summary>
public sealed class StoreScreenBundleItem : Component
{
    [Authored] private Image _edge = null!;
    [Authored] private Image _back = null!;
    [Authored] private Image _icon = null!;
    [Authored] private Image _backpackIcon = null!;
    [Authored] private Text _amount = null!;
    [Authored] private Text _backpackAmount = null!;

    /// <param name="color1">The colour around the tile.</param>
    /// <param name="color2">The colour behind the thing.</param>
    /// <param name="isBackpack">Whether the thing is a larger backpack. The amount is then the room that it adds.</param>
    public void Initialize(Sprite? icon, int amount, Color color1, Color color2, bool isBackpack = false)
    {
        (_edge.Color, _back.Color) = (color1, color2);
        Initialize(icon, amount, isBackpack);
    }

    public void Initialize(Sprite? icon, int amount, bool isBackpack = false)
    {
        var (shownIcon, shownAmount) = isBackpack ? (_backpackIcon, _backpackAmount) : (_icon, _amount);
        shownIcon.Sprite = icon;
        shownAmount.Value = amount.ToString(isBackpack ? "+0" : "0", CultureInfo.InvariantCulture);
        _icon.SceneObject.SetActive(!isBackpack);
        _amount.SceneObject.SetActive(!isBackpack);
        _backpackIcon.SceneObject.SetActive(isBackpack);
        _backpackAmount.SceneObject.SetActive(isBackpack);
    }
}
