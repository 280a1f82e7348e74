namespace Tidemark.Desktop.Rendering;

/// <summary>How far a tile of the shadow map can be shown.</summary>
internal enum TileState
{
    Missing,

    /// <summary>The tile still shows the shadow of a thing that has gone.</summary>
    Outdated,
    Drawn,
}
