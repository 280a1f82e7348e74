using System.Globalization;

namespace Tidemark.Game;

/// <summary>One kind of goods that has come in while the player was away.</summary>
public sealed class WelcomeBackElement : Component
{
    [Authored] private Image _icon = null!;
    [Authored] private Text _value = null!;

    public void Initialize(ResourceType type, int value)
    {
        _icon.Sprite = GameSettings.Instance.GetResourceIcon(type);
        _value.Value = value.ToString(CultureInfo.InvariantCulture);
    }
}
