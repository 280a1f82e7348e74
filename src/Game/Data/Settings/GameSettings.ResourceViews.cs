namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private ResourceViewSettings _resourceViewSettings = new();

    public bool UseScrollForResources => _resourceViewSettings.UseScrollForResources;

    /// <summary>Rows that the HUD's list of resources shows before it scrolls.</summary>
    public int PreferredResourceScrollSize => _resourceViewSettings.PreferredResourceScrollSize;

    /// <summary>Rows that the list shows before it scrolls if <see cref="UseScrollForResources"/> is off.</summary>
    public int MaxResourceScrollSize => _resourceViewSettings.MaxResourceScrollSize;

    public Sprite? GetResourceViewIcon(IconType type) => _resourceViewSettings.ResourceViewIcons.Find(icon => icon.Type == type)?.Sprite;
    public Sprite? GetResourceIcon(ResourceType type) => GetResourceDescription(type)?.Icon;
    public ResourceDescription? GetResourceDescription(ResourceType type) => _resourceViewSettings.ResourceDescriptions.Find(view => view.Type == type);
    public string GetResourceNameKey(ResourceType type) => GetResourceDescription(type)?.NameKey ?? "";

    /// <summary>The text key of the hint at the first find.</summary>
    public string GetResourceFirstTimeFoundInfoKey(ResourceType type) => GetResourceDescription(type)?.FirstTimeFoundInfoKey ?? "";

    public sealed class ResourceViewIcon
    {
        [field: Authored] public IconType Type { get; private set; }
        [field: Authored] public Sprite? Sprite { get; private set; }
    }

    /// <summary>How a resource looks, and what it is called.</summary>
    public sealed class ResourceDescription
    {
        [Authored] private Sprite? _icon;
        [Authored(Names = typeof(TextNames))] private string? _nameKey;

        [field: Authored(IsMain = true)] public ResourceType Type { get; init; }
        [field: Authored(Names = typeof(TextNames))] public string FirstTimeFoundInfoKey { get; init; } = "";

        public Sprite? Icon => _icon ??= World.Current.Content.Find<Sprite>(Type.ToString());
        public string NameKey { get => _nameKey ??= Resource.GetLocalizationKey(Type); init => _nameKey = value; }
    }

    private sealed class ResourceViewSettings
    {
        [field: Authored] public bool UseScrollForResources { get; private set; } = true;
        [field: Authored] public int PreferredResourceScrollSize { get; private set; } = 9;
        [field: Authored] public int MaxResourceScrollSize { get; private set; } = 25;
        [field: Authored, Newtonsoft.Json.JsonIgnore] public List<ResourceViewIcon> ResourceViewIcons { get; private set; } = [];
        [field: Authored, Newtonsoft.Json.JsonIgnore] public List<ResourceDescription> ResourceDescriptions { get; private set; } = [];
    }
}
