namespace Tidemark.Game;

/// <summary>Hovers over a building of the settlement and opens its screen.</summary>
public sealed class SettlementControlButton : TypedHoveringButton<SettlementControlButton.ControlType>
{
    [Authored] private LoomButton _button = null!;
    [Authored] private Image _icon = null!;

    /// <summary>Raised when the player has pressed the button.</summary>
    public event Action<SettlementControlButton>? Processed;

    public enum ControlType
    {
        Library = 0,
        Museum = 1,
        ResearchLab = 2,
        DailyShop = 3,
    }

    public static SettlementControlButton Create(ControlType type, Transform anchor)
    {
        var button = SettlementControlButtonFactory.Instance.Create(type);
        button.Hover(anchor);
        return button;
    }

    /// <summary>Makes this button the one that is copied for all others of the type.</summary>
    internal void Learn(ControlType type, Sprite icon)
    {
        ServeAs(type);
        _icon.Sprite = icon;
    }

    protected override void OnCreated() => _button.OnClick += () => Processed?.Invoke(this);
}
