namespace Tidemark.Game;

/// <summary>Counts one kind of goods on the task card, or coins. Once the player has enough, a check mark takes the place of the number.</summary>
public sealed class MissingCounter : Component
{
    [Authored] private Image _icon = null!;
    [Authored] private Text _number = null!;
    [Authored] private SceneObject _check = null!;

    private (int Owned, int Price) _shown;

    /// <summary>Whether the price is a single piece, so that there is nothing to count.</summary>
    public bool IsSingle => _shown.Price == 1;

    /// <summary>How far these goods fill the bar of the task card. Once the player has enough it is 0, so that <see cref="BegunFill"/> can show how much he has paid.</summary>
    public float Share => _shown.Owned < _shown.Price ? (float)_shown.Owned / _shown.Price : 0;

    public void Show(ResourceType type, int owned, int price)
    {
        _icon.Sprite = GameSettings.Instance.GetResourceIcon(type);
        _check.SetActive(owned >= price);
        _number.SceneObject.SetActive(owned < price);
        if (_shown == (owned, price))
            return;
        _shown = (owned, price);
        _number.Value = owned > 0 ? $"{owned}/{price}" : $"{price}";
    }
}
