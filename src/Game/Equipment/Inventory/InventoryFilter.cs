namespace Tidemark.Game;

/// <summary>Which goods a tab of the backpack shows.</summary>
public sealed class InventoryFilter
{
    [Authored] private Type _filterType = Type.Exclude;
    [Authored] private bool _fossils;                           // adds all parts of fossils to the content
    [Authored] private List<ResourceType> _content = [];

    public enum Type
    {
        Include = 0,

        Exclude = 1,
    }

    [field: Authored] public bool ShowTrashButton { get; private set; } = true;
    [field: Authored] public bool ShowCounters { get; private set; } = true;

    public bool IsAllowed(ResourceType type)
    {
        var isListed = (_fossils && ResourceHelper.IsFossil(type)) || _content.Contains(type);
        return isListed == (_filterType == Type.Include);
    }
}
