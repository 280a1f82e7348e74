namespace Tidemark.Game;

/// <summary>Switches off all input actions that are on. Later it switches the same actions on again.</summary>
public sealed class InputSystemTouchesController : ITouchesController
{
    private readonly List<InputAction> _inputActions = [];
    private bool _isEnabled = true;

    public bool IsEnabled
    {
        get => _isEnabled;
        set
        {
            _isEnabled = value;
            if (value)
                SwitchOn();
            else
                SwitchOff();
        }
    }

    private void SwitchOff()
    {
        foreach (var action in World.Current.Input.EnabledActions)
        {
            action.Disable();
            _inputActions.Add(action);
        }
    }

    private void SwitchOn()
    {
        foreach (var action in _inputActions)
            action.Enable();
        _inputActions.Clear();
    }
}
