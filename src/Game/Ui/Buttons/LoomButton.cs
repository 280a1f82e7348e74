namespace Tidemark.Game;

/// <summary>The usual button of the game. What it sells or shows belongs in a <see cref="LoomButtonModule"/> beside it.</summary>
public class LoomButton : Button, ILoomUi
{
    /// <summary>Seconds. The device vibrates when a button is pressed. After a press longer than this, it vibrates again when the button is released.</summary>
    private const double LongPress = 0.2;

    private const float Pale = 0.5f;

    [Authored] private Group? _group;
    [Authored] private bool _muteSfx;
    [Authored] private AudioClip? _customSfx;
    [Authored] private HapticFeedbackType _pressDownFeedback = HapticFeedbackType.LightImpact;
    [Authored] private HapticFeedbackType _goesUpFeedback = HapticFeedbackType.SoftLightImpact;

    private double _pressTime;

    public event Action? OnClick { add => Clicked += value; remove => Clicked -= value; }

    /// <summary>Raised when a finger or the mouse goes down on the button. A key does not raise it.</summary>
    public event Action<PointerEvent>? PressedDown;

    public event Action<PointerEvent>? GoesUp;

    public float alpha
    {
        get => Group?.Alpha ?? 0;
        set
        {
            if (Group is { } group)
                group.Alpha = value;
        }
    }

    private Group? Group => _group ??= GetComponent<Group>();

    /// <summary>Makes the button pale and ignores its clicks while they would do nothing. Needs a <see cref="Engine.Group"/>.</summary>
    public void SetUseful(bool isUseful)
    {
        IsInteractable = isUseful;
        alpha = isUseful ? 1 : Pale;
    }

    /// <summary>Presses and releases the button at once, as a key does.</summary>
    public void Tap()
    {
        if (!CanBeUsed)
            return;
        if (!_muteSfx)
            PressFeedback.Play(_customSfx ?? AudioLibrary.Instance?.DefaultButtonClick);
        Click();
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        PressedDown?.Invoke(pointer);
        if (!_muteSfx)
            PressFeedback.Play(_customSfx ?? AudioLibrary.Instance?.DefaultButtonClick);
        if (PressFeedback.Haptics is not { } haptics)
            return;
        haptics.DoFeedback(_pressDownFeedback);
        _pressTime = World.Clock.UnscaledTime;
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        GoesUp?.Invoke(pointer);
        if (World.Clock.UnscaledTime - _pressTime > LongPress)
            PressFeedback.Haptics?.DoFeedback(_goesUpFeedback);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _group ??= SceneObject.GetRequiredComponent<Group>();
    }
}
