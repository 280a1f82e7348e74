using System.Globalization;

namespace Tidemark.Game;

/// <summary>How much the player has of one kind of goods in an exchange.</summary>
public sealed class ChangePreviewElement : Component
{
    private const float BounceTime = 0.1f;              // seconds

    [Authored] private Image _icon = null!;
    [Authored] private Text _value = null!;

    private int? _amount;

    public void UpdateView(ResourceType type, int amount)
    {
        _icon.Sprite = GameSettings.Instance.GetResourceIcon(type);
        _value.Value = amount.ToString(CultureInfo.InvariantCulture);
        if (_amount is { } before && before != amount)
        {
            World.Tweens.Kill(_icon.Transform);
            _icon.Transform.LightBounce(1, amount > before ? 1.35f : 0.7f, amount > before ? 0.9f : 1.05f, 0, BounceTime);
        }
        _amount = amount;
    }
}
