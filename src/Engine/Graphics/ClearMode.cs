namespace Tidemark.Engine;

/// <summary>What a camera wipes away before it draws.</summary>
public enum ClearMode
{
    /// <summary>Everything: the picture begins with the background colour.</summary>
    Color,

    /// <summary>Only the depth: the camera draws over what earlier cameras have drawn.</summary>
    Depth,

    Nothing,
}
