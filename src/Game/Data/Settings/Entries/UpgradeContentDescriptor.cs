namespace Tidemark.Game;

/// <summary>How an upgrade looks, and what must be done before it can be bought.</summary>
public sealed class UpgradeContentDescriptor
{
    [Authored] private Sprite? _icon;
    [Authored] private Sprite? _boostIcon;
    [Authored(Names = typeof(TextNames))] private string? _nameKey;

    [field: Authored(IsMain = true)] public UpgradeType UpgradeType { get; init; }

    /// <summary>The goods whose picture the upgrade shows; None if it has a picture of its own.</summary>
    [field: Authored] public ResourceType Goods { get; init; } = ResourceType.None;

    public Sprite? Icon => _icon ??= Goods == ResourceType.None ? World.Current.Content.Find<Sprite>(UpgradeType.ToString()) : GameSettings.Instance.GetResourceIcon(Goods);
    public Sprite? BoostIcon => _boostIcon ?? Icon;
    public string NameKey => _nameKey ??= UpgradeType.ToString().ToLowerInvariant() + "_name_key";

    /// <summary>The mission at whose start the upgrade becomes available.</summary>
    [field: Authored(Names = typeof(MissionNames))] public string MissionLock { get; private set; } = "";
}
