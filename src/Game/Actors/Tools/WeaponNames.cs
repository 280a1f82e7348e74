namespace Tidemark.Game;

/// <summary>The ids of all weapons, which content may name.</summary>
internal sealed class WeaponNames : INames
{
    public string Thing => "weapon";

    public IEnumerable<string> Find(WrittenContent content) => content.TextsOf<WeaponDescriptor>("id");
}
