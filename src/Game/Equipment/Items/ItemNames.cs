namespace Tidemark.Game;

/// <summary>What the hero can wear, and the two tools that he hunts with.</summary>
internal sealed class ItemNames : INames
{
    public string Thing => "item";

    public IEnumerable<string> Find(WrittenContent content) => [PlayerCharacterAnimalThreat.HuntingBow, PlayerCharacterAnimalThreat.TridentTool, .. content.TextsOf<InventoryItemEconomyDescriptor>("id")];
}
