namespace Tidemark.Game;

public sealed class StrokesConsoleWindow : CustomConsoleWindow
{
    public StrokesConsoleWindow()
    {
        Caption = "SPI";
        // Strokes are outlines. Things that are already there change only when a level is loaded.
        this.AddToggleProperty("Remove Object Strokes").SetValue(Location.RemoveObjectStrokes)
            .AddValueChangedHandler(static toggle => Location.RemoveObjectStrokes = toggle.Value);
    }
}
