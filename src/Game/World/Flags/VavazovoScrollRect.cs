namespace Tidemark.Game;

/// <summary>The list from which the player chooses a pattern, an emblem or any of the colours.</summary>
public sealed class VavazovoScrollRect : Component
{
    [Authored] private VavazovoFlagPartType _type;
    [Authored] private Transform _grid = null!;             // holds the buttons of the choices
    [Authored] private VavazovoButton _buttonTemplate = null!;

    public VavazovoFlagPartType TypeFlags => _type;

    public VavazovoButton Add(VavazovoButtonData data)
    {
        var button = World.Instantiate(_buttonTemplate, _grid);
        button.Initialize(data);
        return button;
    }
}
