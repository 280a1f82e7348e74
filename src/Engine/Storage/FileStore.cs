namespace Tidemark.Engine;

/// <summary>The files of this player, and the content that came with the game.</summary>
public sealed class FileStore(Platform platform)
{
    public string DataFolder => platform.DataFolder;
    public string ContentFolder => platform.ContentFolder;
}
