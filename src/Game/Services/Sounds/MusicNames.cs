namespace Tidemark.Game;

/// <summary>What can be played.</summary>
internal sealed class MusicNames : INames
{
    public string Thing => "music";

    public IEnumerable<string> Find(WrittenContent content) => content.Library.Names<AudioClip>();
}
