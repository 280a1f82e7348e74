namespace Tidemark.Engine;

/// <summary>Items side by side, from the left.</summary>
public sealed class Row() : LineLayout(Align.Left)
{
    protected override bool IsUpright => false;
}
