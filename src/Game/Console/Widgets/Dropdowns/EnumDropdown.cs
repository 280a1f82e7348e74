namespace Tidemark.Game;

/// <summary>A choice from the members of an enumeration.</summary>
public sealed class EnumDropdown<T> : DropdownBase<EnumDropdown<T>, T>, IConsoleOpeningHandler where T : struct, Enum
{
    public EnumDropdown<T> AddAllEnumItems() => AddItems(Enum.GetValues<T>());

    public EnumDropdown<T> RemoveItem(T value) => RemoveItems(value);

    public EnumDropdown<T> RemoveItems(params T[] values)
    {
        foreach (var value in values)
            Items.Remove(value);
        return this;
    }

    public EnumDropdown<T> RemoveAllItems()
    {
        Items.Clear();
        return this;
    }

    public void OnConsoleOpening() => FillIfEmpty();

    protected override void FillItems()
    {
        AddAllEnumItems();
        SelectedItemIndex = 0;
    }
}
