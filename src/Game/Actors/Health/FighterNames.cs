namespace Tidemark.Game;

/// <summary>The sides of a fight.</summary>
internal sealed class FighterNames : INames
{
    public string Thing => "side";

    public IEnumerable<string> Find(WrittenContent content) => [ResourceStorage.PlayerMask, .. content.TextsOf<DamageSource>("id")];
}
