namespace Tidemark.Game;

/// <summary>A button that hovers over a building that can be improved on the spot.</summary>
public sealed class UpgradeControlButton : HoveringOfferButton
{
    public static UpgradeControlButton Create(Transform anchor)
    {
        var button = UpgradeControlButtonFactory.Instance.Create();
        button.Hover(anchor);
        return button;
    }
}
