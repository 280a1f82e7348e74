namespace Tidemark.Game;

/// <summary>What can be let off at a place.</summary>
internal sealed class EffectNames : INames
{
    public string Thing => "effect";

    public IEnumerable<string> Find(WrittenContent content) => content.Library.Names<ParticleEffect>();
}
