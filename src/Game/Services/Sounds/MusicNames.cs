namespace Tidemark.Game;

/// <summary>The names of all pieces of music.</summary>
internal sealed class MusicNames : INames
{
    public string Thing => "music";

    public IEnumerable<string> Find(WrittenContent content) => content.Library.Names<AudioClip>();
}
