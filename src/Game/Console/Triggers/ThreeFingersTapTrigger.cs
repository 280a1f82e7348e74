namespace Tidemark.Game;

/// <summary>Opens and closes the console when a third finger taps.</summary>
public sealed class ThreeFingersTapTrigger : IDevConsoleTrigger
{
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
