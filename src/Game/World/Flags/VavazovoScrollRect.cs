namespace Tidemark.Game;

/// <summary>A list of patterns, emblems or colours in the editor of the flag.</summary>
public sealed class VavazovoScrollRect : Component
{
    [Authored] private VavazovoFlagPartType _type;
    [Authored] private Transform _grid = null!;
    [Authored] private VavazovoButton _buttonTemplate = null!;

    public VavazovoFlagPartType TypeFlags => _type;

    public VavazovoButton Add(VavazovoButtonData data)
    {
        var button = World.Instantiate(_buttonTemplate, _grid);
        button.Initialize(data);
        return button;
    }
}
