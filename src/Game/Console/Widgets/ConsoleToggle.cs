using System.Numerics;

namespace Tidemark.Game;

/// <summary>A switch.</summary>
public sealed class ConsoleToggle : BaseWidgetView, IConsoleInteractableWidget, IValueApi<bool>, IValueChangedApi<ConsoleToggle>, IPointerClick, IGroupListener
{
    private const float KnobShiftX = 20;

    [Authored] private Image _bar = null!;
    [Authored] private Image _knob = null!;
    [Authored] private Color _knobOn;
    [Authored] private Color _barOn;
    [Authored] private Color _knobOff;
    [Authored] private Color _barOff;

    private bool _value;
    private bool _interactable = true;
    private bool _isUsable = true;

    public event Action<ConsoleToggle>? ValueChanged;

    public bool Value
    {
        get => _value;
        set
        {
            if (_value == value)
                return;
            _value = value;
            Show();
        }
    }

    public bool Interactable
    {
        get => _interactable;
        set
        {
            _interactable = value;
            Show();
        }
    }

    /// <summary>Whether the switch can be pressed now.</summary>
    public bool InteractableInHierarhy => _interactable && _isUsable;

    public static ConsoleToggle Create() => InternalResources.CreateFromResource<ConsoleToggle>("Controls/ConsoleToggle");

    public ConsoleToggle SetValue(bool value)
    {
        Value = value;
        return this;
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsUsed)
            Switch();
    }

    public void OnGroupChanged()
    {
        if (_isUsable == GetParentsAllowInteractions())
            return;
        _isUsable = !_isUsable;
        Show();
    }

    /// <summary>Does the same as a click.</summary>
    internal void Switch()
    {
        if (!InteractableInHierarhy)
            return;
        Value = !_value;
        ValueChanged?.Invoke(this);
    }

    protected override void OnEnabled() => Show();

    private void Show()
    {
        _knob.Box.Position = new Vector2(_value ? KnobShiftX : -KnobShiftX, 0);
        _bar.Color = Dim(_value ? _barOn : _barOff, 0.6f);
        _knob.Color = Dim(_value ? _knobOn : _knobOff, 0.5f);
    }

    private Color Dim(Color color, float by) => InteractableInHierarhy ? color : color * new Color(by, by, by);
}
