namespace Tidemark.Game;

/// <summary>Colours a part of a button by whether the button can be used.</summary>
public sealed class ColorSwitcher : Component
{
    [Authored] private Graphic _target = null!;
    [Authored] private bool _isEdge;                    // colours the side of a plate, below its face
    [Authored] private Color _activeColor = Color.White;
    [Authored] private Color _inactiveColor = Color.White;

    public void SetColor(bool isActive)
    {
        var color = isActive ? _activeColor : _inactiveColor;
        if (_isEdge && _target is Plate plate)
            plate.Edge = color;
        else
            _target.Color = color;
    }
}
