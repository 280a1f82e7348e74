using System.Globalization;

namespace Tidemark.Game;

/// <summary>One part of a price: an amount of one resource.</summary>
public sealed class PriceView : Component
{
    [Authored] private Image _icon = null!;
    [Authored] private Text _text = null!;

    public void Show(ResourceType type, int amount)
    {
        _icon.Sprite = GameSettings.Instance.GetResourceIcon(type);
        _text.Value = amount.ToString(CultureInfo.InvariantCulture);
    }
}
