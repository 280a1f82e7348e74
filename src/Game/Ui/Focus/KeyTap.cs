namespace Tidemark.Game;

/// <summary>
/// Marks the main button of a screen, where the frame begins; see <see cref="FocusFrame"/>. If content names keys, these press the button at once
/// instead, while nothing lies over it.
/// </summary>
public sealed class KeyTap : Component, IFocusHint
{
    [Authored(IsMain = true)] private List<Key> _keys = [];

    [Authored] private bool _yields;                        // Space does not press this button while a hand points at another one, or when a key has just pressed another one

    private Button _button = null!;
    private CurrencyButtonView? _price;
    private IHoveringButton? _place;
    private double _start;

    // The HUD is the easiest to reach, then the button that hovers over the place where the hero stands, then all others.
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
