namespace Tidemark.Game;

/// <summary>Waits for the hot key, even while the console takes all keys for itself.</summary>
public sealed class HotKeyEngineInputHandler : Component
{
    private IDevConsole? _console;
    private Key _key;
    private KeyModifiers _keyModifiers;

    internal void Listen(IDevConsole console, Key key, KeyModifiers modifiers) => (_console, _key, _keyModifiers) = (console, key, modifiers);

    protected override void OnUpdate()
    {
        if (_console is not null && World.Input.WasStruck(_key) && IsHeld(KeyModifiers.Shift, Key.LeftShift, Key.RightShift)
            && IsHeld(KeyModifiers.Ctrl, Key.LeftCtrl, Key.RightCtrl) && IsHeld(KeyModifiers.Alt, Key.LeftAlt, Key.RightAlt))
            _console.Toggle();
    }

    private bool IsHeld(KeyModifiers modifier, Key left, Key right) => (_keyModifiers & modifier) == 0 || World.Input.IsDown(left) || World.Input.IsDown(right);
}
