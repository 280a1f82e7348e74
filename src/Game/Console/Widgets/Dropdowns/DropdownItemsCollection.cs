using System.Globalization;

namespace Tidemark.Game;

/// <summary>The items of a dropdown.</summary>
public sealed class DropdownItemsCollection<T> : System.Collections.ObjectModel.Collection<DropdownItem<T>>
{
    /// <summary>The texts of the items. The dropdown reads them from this same list, so it also finds items that are added later.</summary>
    public List<string> OptionsList { get; } = [];

    /// <param name="text">The text in the list; null for the text of the value.</param>
    public void Add(T value, string? text = null) => Insert(Count, value, text);

    /// <inheritdoc cref="Add(T, string?)"/>
    public void Insert(int index, T value, string? text = null) => Insert(index, new DropdownItem<T>(value, text ?? ""));

    public int IndexOf(T value)
    {
        for (var i = 0; i < Count; i++)
        {
            if (EqualityComparer<T>.Default.Equals(this[i].Value, value))
                return i;
        }
        return -1;
    }

    public bool Contains(T value) => IndexOf(value) >= 0;

    public bool Remove(T value)
    {
        if (IndexOf(value) is not (>= 0 and var index))
            return false;
        RemoveAt(index);
        return true;
    }

    protected override void InsertItem(int index, DropdownItem<T> item)
    {
        if (item.Text.Length == 0)
            item = item with { Text = Convert.ToString(item.Value, CultureInfo.CurrentCulture) ?? "" };
        base.InsertItem(index, item);
        OptionsList.Insert(index, item.Text);
    }

    protected override void SetItem(int index, DropdownItem<T> item)
    {
        base.SetItem(index, item);
        OptionsList[index] = item.Text;
    }

    protected override void RemoveItem(int index)
    {
        base.RemoveItem(index);
        OptionsList.RemoveAt(index);
    }

    protected override void ClearItems()
    {
        base.ClearItems();
        OptionsList.Clear();
    }
}
