namespace Tidemark.Game;

/// <summary>The names that content may use for music. Any sound will do.</summary>
internal sealed class MusicNames : INames
{
    public string Thing => "music";

    public IEnumerable<string> Find(WrittenContent content) => content.Library.Names<AudioClip>();
}
