namespace Tidemark.Desktop.Rendering;

/// <summary>How far a tile of the shadow map can be shown.</summary>
internal enum TileState
{
    Missing,

    /// <summary>It still shows something that has gone.</summary>
    Outdated,
    Drawn,
}
