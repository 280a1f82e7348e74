namespace Tidemark.Game;

/// <summary>Functions that several parts of the console use.</summary>
public static class ConsoleUtils
{
    public static string Clipboard { get => World.Current.Platform.Window.Clipboard; set => World.Current.Platform.Window.Clipboard = value; }

    /// <summary>Runs the console's routines, even while the console is closed.</summary>
    internal static Component? RoutineRunner { get => World.Current.State<Runner>().Component; set => World.Current.State<Runner>().Component = value; }

    public static Routine StartRoutine(IEnumerator<Wait> steps) =>
        (RoutineRunner ?? throw new InvalidOperationException("There is no console.")).StartRoutine(steps);

    public static ToolbarToggleButton CreateToolbarToggleButton(string topText, Sprite? icon)
    {
        var button = World.Current.Instantiate(InternalResources.Instance.DashboardToolbarToggle);
        return button.SetTopText(topText).SetIcon(icon);
    }

    private sealed class Runner
    {
        public Component? Component { get; set; }
    }
}
