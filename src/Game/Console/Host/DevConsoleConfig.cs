namespace Tidemark.Game;

/// <summary>Where the console is drawn, and what opens it.</summary>
public sealed class DevConsoleConfig
{
    private CanvasSettings _canvas = new() { SortingOrder = 10 };

    /// <summary>Has no effect: a console that wants the meter adds it, see <see cref="FpsMeterOverlayExtensions"/>.</summary>
    public bool ShowFpsMonitor { get; set; } = true;

    /// <summary>Has no effect: the button is an <see cref="OverlayButtonTrigger"/>.</summary>
    public bool ShowConsoleButton { get; set; } = true;

    public ref CanvasSettings Canvas => ref _canvas;

    /// <summary>What opens the console. An empty list is filled with the usual triggers.</summary>
    public List<IDevConsoleTrigger> ConsoleTriggers { get; } = [];

    public struct CanvasSettings
    {
        /// <summary>The drawing order: higher numbers lie above lower ones.</summary>
        public int SortingOrder { get; set; }
    }
}
