namespace Tidemark.Desktop.Rendering;

/// <summary>What a tile of the shadow map shows.</summary>
internal enum TileState
{
    Missing,

    /// <summary>The tile still shows the shadow of a thing that has gone.</summary>
    Outdated,
    Drawn,
}
