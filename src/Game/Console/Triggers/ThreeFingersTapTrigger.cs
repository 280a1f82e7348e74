namespace Tidemark.Game;

/// <summary>Opens and closes the console when a third finger taps.</summary>
public sealed class ThreeFingersTapTrigger : IDevConsoleTrigger
{
    // The touchscreen is looked for only when there is a console, as players need not read in the log that it is missing.
    public void BindToDevConsole(IDevConsoleDesigner designer, IDevConsole console)
    {
        if (!World.Current.Input.HasTouchscreen)
        {
            Log.Warning("Touchscreen is not supported.");
            return;
        }
        var tap = new InputAction(nameof(ThreeFingersTapTrigger), InputActionType.Button, "<Touchscreen>/touch2/tap");
        tap.Performed += _ => console.Toggle();
        tap.Enable();
    }
}
