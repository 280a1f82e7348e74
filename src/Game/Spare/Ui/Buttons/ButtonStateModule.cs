namespace Tidemark.Game;

/// <summary>Lets a button look active or not. Clicks are not affected.</summary>
public sealed class ButtonStateModule : LoomButtonModule
{
    [Authored] private Graphic? _stroke;
    [Authored] private Graphic? _side;
    [Authored] private Graphic? _top;
    [Authored] private List<Text> _texts = [];
    [Authored] private List<Image> _icons = [];
    [Authored] private ButtonSkin _activeState;
    [Authored] private ButtonSkin _inactiveState;
    [Authored] private bool _isActive = true;

    public bool IsButtonActive
    {
        get => _isActive;
        set
        {
            _isActive = value;
            Wear(value ? _activeState : _inactiveState);
        }
    }

    private void Wear(ButtonSkin skin)
    {
        _stroke?.Color = skin.Stroke;
        _side?.Color = skin.Side;
        _top?.Color = skin.Top;
        _texts.ForEach(text => text.Color = skin.Text);
        _icons.ForEach(icon => icon.Color = skin.Icon);
    }
}
