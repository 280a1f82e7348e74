namespace Tidemark.Game;

/// <summary>One kind of goods on the task card, with what is still to be gathered of it, or a check mark.</summary>
public sealed class MissingCounter : Component
{
    [Authored] private Image _icon = null!;
    [Authored] private Text _number = null!;
    [Authored] private SceneObject _check = null!;

    private int _missing = -1;

    public void Show(ResourceType type, int missing)
    {
        _icon.Sprite = GameSettings.Instance.GetResourceIcon(type);
        _check.SetActive(missing == 0);
        _number.SceneObject.SetActive(missing > 0);
        if (missing == _missing)
            return;
        _missing = missing;
        _number.Value = AANotationNumberFormatter.Default.FormatNumber(missing);
    }
}
