namespace Tidemark.Game;

/// <summary>Explains goods that are new to the player in a popup, and his first blueprints.</summary>
public sealed class MessageInfoHandlerFirstTimeFoundResource : MessageInfoHandler
{
    private const int IntroducedBlueprints = 2;
    private const float Memory = 4;                     // seconds; a popup that could not open in this time waits until the player finds the goods again

    private readonly List<(ResourceType Type, double Time)> _finds = [];

    private GameSaveData? _save;
    private ResourceStorageContainer? _bag;
    private ResourceType _told = ResourceType.None;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _save = GameSaveData.Current;
        _save.BlueprintPurchased += OnBlueprintPurchased;
        _bag = _save.Backpack;
        _bag.UniqueResourceCollected += OnUniqueResourceCollected;
        _bag.ResourceUpdated += OnResourceUpdated;
    }

    protected override void OnDisabled()
    {
        _save?.BlueprintPurchased -= OnBlueprintPurchased;
        _bag?.UniqueResourceCollected -= OnUniqueResourceCollected;
        _bag?.ResourceUpdated -= OnResourceUpdated;
        (_save, _bag) = (null, null);
        _finds.Clear();
        base.OnDisabled();
    }

    protected override void OnUpdate()
    {
        if (_finds.Count > 0)
            ShowNext();
    }

    protected override void OnBeginInteraction(ResourceCollector target) { }
    protected override void OnEndInteraction(ResourceCollector target) { }

    protected override void OnRead()
    {
        _save?.NoteExplained(_told);
        _finds.RemoveAll(find => GetFamily(find.Type) == _told);
    }

    private static ResourceType GetFamily(ResourceType type) =>
        ResourceHelper.IsFossil(type) ? ResourceType.FossilCommon : ResourceHelper.IsShell(type) ? ResourceType.Shell : type;

    private void OnUniqueResourceCollected(ResourceType type)
    {
        var family = GetFamily(type);
        if (_bag!.UniqueCollectedResources.Count(other => GetFamily(other) == family) == 1 && GameSettings.Instance.GetResourceFirstTimeFoundInfoKey(family).Length > 0)
            _save!.NoteUnexplained(family);
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (amount <= previousAmount || !_save!.IsUnexplained(GetFamily(type)))
            return;
        _finds.RemoveAll(find => find.Type == type);
        _finds.Add((type, World.Clock.Time));
        ShowNext();
    }

    private void ShowNext()
    {
        // In a fight the popup would hide the foe.
        if (IsTelling || !Eye.IsFree(MomentRank.Find, Attention.Danger))
            return;
        var (type, time) = _finds[0];
        _finds.RemoveAt(0);
        if (World.Clock.Time > time + Memory)
            return;
        var settings = GameSettings.Instance;
        _told = GetFamily(type);
        ShowMessage(MessageInfoType.Base, new MessageInfoData
        {
            NameKey = settings.GetResourceNameKey(_told == ResourceType.Shell ? type : _told),          // corals count as shells, but have names of their own
            DescriptionKey = settings.GetResourceFirstTimeFoundInfoKey(_told),
            Icon = settings.GetResourceIcon(_told == ResourceType.FossilCommon ? _told : type),
        });
    }

    private void OnBlueprintPurchased(string blueprint)
    {
        if (_save!.GetPurchasedBlueprintsCount() > IntroducedBlueprints)
            return;
        Eye.WhenFree(Location.Instance ?? (Component)this, MomentRank.Find, Attention.None, () =>
        {
            if (IsTelling)
                return;
            _told = ResourceType.None;
            ShowMessage(MessageInfoType.Base, new MessageInfoData
            {
                NameKey = "blueprint_resource_name_key",
                DescriptionKey = "blueprint_resource_first_time_found_key",
                Icon = GameSettings.Instance.GetResourceViewIcon(IconType.Blueprint),
            });
        });
    }
}
