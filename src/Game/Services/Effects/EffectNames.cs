namespace Tidemark.Game;

/// <summary>The names of all effects.</summary>
internal sealed class EffectNames : INames
{
    public string Thing => "effect";

    public IEnumerable<string> Find(WrittenContent content) => content.Library.Names<ParticleEffect>();
}
