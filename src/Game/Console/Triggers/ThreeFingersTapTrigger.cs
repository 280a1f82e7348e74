namespace Tidemark.Game;

/// <summary>Opens and closes the console when a third finger taps.</summary>
public sealed class ThreeFingersTapTrigger : IDevConsoleTrigger
{
    private readonly InputAction? _inputAction;
    private IDevConsole? _console;

    public ThreeFingersTapTrigger()
    {
        if (!World.Current.Input.HasTouchscreen)
        {
            Log.Warning("Touchscreen is not supported.");
            return;
        }
        _inputAction = new InputAction(nameof(ThreeFingersTapTrigger), InputActionType.Button, "<Touchscreen>/touch2/tap");
        _inputAction.Performed += _ => _console?.Toggle();
    }

    public void BindToDevConsole(IDevConsoleDesigner designer, IDevConsole console)
    {
        _console = console;
        _inputAction?.Enable();
    }
}
