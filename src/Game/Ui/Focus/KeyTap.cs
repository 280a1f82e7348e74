namespace Tidemark.Game;

/// <summary>Lets keys press a button. If no keys are named, it is a main button: Space presses it, and the <see cref="FocusFrame"/> begins there.</summary>
public sealed class KeyTap : Component, IFocusHint
{
    [Authored(IsMain = true)] private List<Key> _keys = [];

    // Set for offers. Space does not press an offer while the tutorial shows another button, or right after the player has pressed another one.
    [Authored] private bool _yields;

    private Button _button = null!;
    private CurrencyButtonView? _price;
    private IHoveringButton? _place;
    private double _start;

    // Buttons of the HUD come first, then the button over the place nearest to the hero.
    public int Effort => _place is null ? 0 : _place.IsNearest ? 1 : 2;

    public FocusRole Role
    {
        get
        {
            if (_keys.Count > 0 || _yields && (World.Ui.Focus.Goal.IsAlive() || LastPress.Current.IsBeside(_button, _start)))
                return FocusRole.None;
            // If the player cannot pay, the frame begins rather at another main button: this one would just lead to the store.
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
