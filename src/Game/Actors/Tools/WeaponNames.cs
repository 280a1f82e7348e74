namespace Tidemark.Game;

/// <summary>What a hand can strike with.</summary>
internal sealed class WeaponNames : INames
{
    public string Thing => "weapon";

    public IEnumerable<string> Find(WrittenContent content) => content.TextsOf<WeaponDescriptor>("id");
}
