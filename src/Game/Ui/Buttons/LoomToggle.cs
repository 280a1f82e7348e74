using System.Numerics;

namespace Tidemark.Game;

/// <summary>A switch with a knob that slides from side to side.</summary>
public sealed class LoomToggle : Toggle, ILoomUi
{
    private const float SwitchingTime = 0.4f;

    [Authored] private Group? _group;
    [Authored] private Graphic _switch = null!;         // the knob
    [Authored] private Graphic _back = null!;
    [Authored] private Text? _text;
    [Authored] private AudioClip? _customSfx;
    [Authored] private Color _onColor = new(0, 1, 0);
    [Authored] private Vector3 _onPosition;
    [Authored] private Color _offColor = new(1, 0, 0);
    [Authored] private Vector3 _offPosition;

    private bool _isInited;
    private Tween? _switchTweener;
    private Tween? _colorTweener;

    public event Action<bool>? OnValueChanged { add => Changed += value; remove => Changed -= value; }

    public float alpha
    {
        get => Group?.Alpha ?? 0;
        set
        {
            if (Group is { } group)
                group.Alpha = value;
        }
    }

    public string Text { get => _text?.Value ?? ""; set => _text?.Value = value; }

    private Group? Group => _group ??= GetComponent<Group>();

    /// <summary>Sets the first value. The knob does not slide there.</summary>
    public void InitWith(bool value)
    {
        IsOn = value;
        ShowAtOnce();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _group ??= SceneObject.GetRequiredComponent<Group>();
        Changed += OnChanged;
    }

    // The knob is not placed in OnCreated, where its box may still move it back into the middle.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowAtOnce();
    }

    protected override void OnDestroyed() => StopMoving();

    private void ShowAtOnce()
    {
        StopMoving();
        _switch.Transform.LocalPosition = IsOn ? _onPosition : _offPosition;
        _back.Color = IsOn ? _onColor : _offColor;
    }

    private void OnChanged(bool isOn)
    {
        StopMoving();
        _switchTweener = _switch.Transform.LocalMoveTo(isOn ? _onPosition : _offPosition, SwitchingTime).SetEase(Ease.OutExpo).SetUnscaled();
        _colorTweener = World.Tweens.To(() => _back.Color, color => _back.Color = color, isOn ? _onColor : _offColor, SwitchingTime)
            .SetTarget(_back).SetEase(Ease.OutExpo).SetUnscaled();
        // The first change is silent, as it mostly only shows what was saved.
        if (_isInited)
        {
            PressFeedback.Play(_customSfx ?? AudioLibrary.Instance?.DefaultToggleClick);
            PressFeedback.Haptics?.DoFeedback(HapticFeedbackType.Selection);
        }
        _isInited = true;
    }

    private void StopMoving()
    {
        _switchTweener?.Kill();
        _colorTweener?.Kill();
    }
}
