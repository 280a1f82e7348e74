namespace Tidemark.Game;

/// <summary>Hands out the buttons over the settlement's buildings.</summary>
public sealed class SettlementControlButtonFactory : TypedFactory<SettlementControlButtonFactory, SettlementControlButton, SettlementControlButton.ControlType>
{
    [Authored] private SettlementControlButton _button = null!;
    [Authored] private Dictionary<SettlementControlButton.ControlType, Sprite> _icons = [];

    protected override SettlementControlButton? MakeTemplate(SettlementControlButton.ControlType type)
    {
        if (!_icons.TryGetValue(type, out var icon))
            return null;
        var template = World.Instantiate(_button, Shelf);
        template.Name = $"{type}";
        template.Learn(type, icon);
        return template;
    }
}
