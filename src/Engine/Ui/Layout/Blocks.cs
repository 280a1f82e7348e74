namespace Tidemark.Engine;

/// <summary>Parts of a screen that stand above one another in a tall window and side by side in a wide one, as wide or high as there is room.</summary>
public sealed class Blocks() : LineLayout(Align.TopLeft)
{
    protected override bool IsUpright => !World.Ui.IsWide;
    protected override bool FillsAcross => true;
}
