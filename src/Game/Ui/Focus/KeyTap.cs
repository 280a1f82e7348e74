namespace Tidemark.Game;

/// <summary>
/// Marks the main button of a screen, where the frame begins; see <see cref="FocusFrame"/>. With keys it is a button that those
/// press at once, while nothing lies over it.
/// </summary>
public sealed class KeyTap : Component, IFocusHint
{
    [Authored(IsMain = true)] private List<Key> _keys = [];

    [Authored] private bool _yields;                        // to what a hand points at, and where a key has pressed something else

    private Button _button = null!;

    public FocusRole Role => _keys.Count > 0 || _yields && (World.Ui.Focus.Goal.IsAlive() || FocusFrame.HasPressedHere) ? FocusRole.None : FocusRole.Main;

    protected override void OnCreated()
    {
        _button = SceneObject.GetRequiredComponent<Button>();
        FocusFrame.Ensure();
    }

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
