namespace Tidemark.Game;

public sealed class StrokesConsoleWindow : CustomConsoleWindow
{
    public StrokesConsoleWindow()
    {
        Caption = "SPI";
        // The change is seen from the next level on.
        this.AddToggleProperty("Remove Object Strokes").SetValue(Location.RemoveObjectStrokes)
            .AddValueChangedHandler(static toggle => Location.RemoveObjectStrokes = toggle.Value);
    }
}
