namespace Tidemark.Game;

/// <summary>A button that hovers over a farm and offers one more animal.</summary>
public sealed class AnimalControlButton : HoveringOfferButton
{
    [Authored] private Image _icon = null!;

    public static AnimalControlButton Create(AIAnimalType type, Transform anchor)
    {
        var button = (AnimalControlButton)AnimalControlButtonFactory.Instance.Create();
        button._icon.Sprite = MessageInfoFactory.Instance.GetIcon(type);
        button.Hover(anchor);
        return button;
    }
}
