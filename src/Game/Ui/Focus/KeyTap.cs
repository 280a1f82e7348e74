namespace Tidemark.Game;

/// <summary>
/// Marks a main button. On a screen the <see cref="FocusFrame"/> begins there; while the hero walks, Space presses it. If content names keys, these
/// press the button at once instead, while nothing lies over it.
/// </summary>
public sealed class KeyTap : Component, IFocusHint
{
    [Authored(IsMain = true)] private List<Key> _keys = [];

    // Space does not press this button while the tutorial or a page leads the frame to another one, nor while the player may still mean the button that he pressed last; see LastPress.
    [Authored] private bool _yields;

    private Button _button = null!;
    private CurrencyButtonView? _price;
    private IHoveringButton? _place;
    private double _start;

    // The HUD is the easiest to reach, then the hovering button whose place is nearest to the hero, then all other hovering buttons.
    public int Effort => _place is null ? 0 : _place.IsNearest ? 1 : 2;

    public FocusRole Role
    {
        get
        {
            if (_keys.Count > 0 || _yields && (World.Ui.Focus.Goal.IsAlive() || LastPress.Current.IsBeside(_button, _start)))
                return FocusRole.None;
            // The frame begins at a price that the player cannot pay only if there is no other main button: a press would just lead to the store.
            return _price is { IsActive: false } ? FocusRole.Later : FocusRole.Main;
        }
    }

    protected override void OnCreated()
    {
        _button = SceneObject.GetRequiredComponent<Button>();
        _price = GetComponent<CurrencyButtonView>();
        _place = GetComponentInParent<IHoveringButton>(includeInactive: true);
        FocusFrame.Ensure();
    }

    protected override void OnEnabled() => _start = World.Clock.Time;

    protected override void OnUpdate()
    {
        if (World.Input.IsTyping || UserInputService.Instance is { IsEnabled: false })
            return;
        foreach (var key in _keys)
        {
            if (World.Input.WasPressed(key) && World.Ui.Focus.CanReach(_button))
                World.Ui.Click(_button);
        }
    }
}
