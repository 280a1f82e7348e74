namespace Tidemark.Game;

/// <summary>What a tab of the backpack shows, and what can be done with it.</summary>
public sealed class InventoryFilter
{
    [Authored] private Type _filterType = Type.Exclude;
    [Authored] private bool _fossils;                           // all parts of fossils belong to the listed resources, too
    [Authored] private List<ResourceType> _content = [];

    public enum Type
    {
        /// <summary>Shows only the listed resources.</summary>
        Include = 0,

        /// <summary>Shows all but the listed resources.</summary>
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
