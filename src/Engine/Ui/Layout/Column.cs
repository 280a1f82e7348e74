namespace Tidemark.Engine;

/// <summary>Items below one another, from the top.</summary>
public sealed class Column() : LineLayout(Align.Top)
{
    protected override bool IsUpright => true;
}
