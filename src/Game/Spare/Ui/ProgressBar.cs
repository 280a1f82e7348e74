namespace Tidemark.Game;

/// <summary>A progress bar with its percentage.</summary>
public class ProgressBar : Component, ILoomUi
{
    [Authored] private Group? _group;
    [Authored] private Image? _fill;
    [Authored] private Text? _text;
    [Authored] private float _value;

    public event Action<float>? OnValueChanged;

    public Box RectTransform => GetComponent<Box>()!;

    public virtual float alpha
    {
        get => _group?.Alpha ?? 1;
        set => _group?.Alpha = value;
    }

    /// <summary>From 0 to 1.</summary>
    public virtual float Value
    {
        get => _value;
        set
        {
            _value = Math.Clamp(value, 0, 1);
            UpdateComponents();
            OnValueChanged?.Invoke(_value);
        }
    }

    protected virtual void UpdateComponents()
    {
        _text?.Value = $"{(int)(_value * 100)}%";
        _fill?.Amount = _value;
    }
}
