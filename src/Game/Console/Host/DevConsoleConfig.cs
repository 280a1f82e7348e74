namespace Tidemark.Game;

/// <summary>How a console stands over the game and what opens it.</summary>
public sealed class DevConsoleConfig
{
    private CanvasSettings _canvas = new() { SortingOrder = 10 };

    public ref CanvasSettings Canvas => ref _canvas;

    /// <summary>What opens the console. Without any there are the hot key Ctrl+D, a tap with three fingers and a button.</summary>
    public List<IDevConsoleTrigger> ConsoleTriggers { get; } = [];

    public struct CanvasSettings
    {
        /// <summary>Higher ones lie over lower ones.</summary>
        public int SortingOrder { get; set; }
    }
}
