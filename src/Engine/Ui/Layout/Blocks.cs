namespace Tidemark.Engine;

/// <summary>Parts of a screen, one below another in a tall window and side by side in a wide one.</summary>
public sealed class Blocks() : LineLayout(Align.TopLeft)
{
    protected override bool IsUpright => !World.Ui.IsWide;
    protected override bool FillsAcross => true;
}
