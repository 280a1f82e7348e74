namespace Tidemark.Game;

/// <summary>Checks that all items have a name, and that each weapon says how the hero fights with it.</summary>
internal sealed class ItemCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        if (content.Library.FindSettings<GameSettings>() is not { } settings)
            return [];
        var items = content.ValuesOf<InventoryItemEconomyDescriptor>("id").ToArray();
        var weapons = content.Names(new WeaponNames());
        return
        [
            .. TextNames.FindMissing(content, items.Select(item => (item, item.Text + "_name_key"))),
            .. items.Where(item => settings.GetEquipmentItemEconomyDescriptor(item.Text)?.Type == EquipmentItemType.Weapon && !weapons.Contains(item.Text))
                .Select(item => item.Mistake($"The weapon '{item.Text}' needs a line in 'weaponDescriptors'.{Suggestion.For(item.Text, weapons.Except(items.Select(other => other.Text)))}")),
        ];
    }
}
