namespace Tidemark.Game;

/// <summary>How a console stands over the game and what opens it.</summary>
public sealed class DevConsoleConfig
{
    private CanvasSettings _canvas = new() { SortingOrder = 10 };

    /// <summary>Changes nothing: a console that wants the meter adds it, see <see cref="FpsMeterOverlayExtensions"/>.</summary>
    public bool ShowFpsMonitor { get; set; } = true;

    /// <summary>Changes nothing: the button is an <see cref="OverlayButtonTrigger"/>.</summary>
    public bool ShowConsoleButton { get; set; } = true;

    public ref CanvasSettings Canvas => ref _canvas;

    /// <summary>What opens the console. Without any there are the hot key Ctrl+D, a tap with three fingers and a button.</summary>
    public List<IDevConsoleTrigger> ConsoleTriggers { get; } = [];

    public struct CanvasSettings
    {
        /// <summary>Higher ones lie over lower ones.</summary>
        public int SortingOrder { get; set; }
    }
}
