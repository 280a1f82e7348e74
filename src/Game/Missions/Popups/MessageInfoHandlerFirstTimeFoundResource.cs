namespace Tidemark.Game;

/// <summary>Introduces what the player finds for the first time. Such a popup goes by itself.</summary>
public sealed class MessageInfoHandlerFirstTimeFoundResource : MessageInfoHandler
{
    private const int IntroducedBlueprints = 2;

    private GameSaveData? _save;
    private ResourceStorageContainer? _bag;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _save = GameSaveData.Current;
        _save.BlueprintPurchased += OnBlueprintPurchased;
        _bag = _save.Backpack;
        _bag.UniqueResourceCollected += OnUniqueResourceCollected;
    }

    protected override void OnDisabled()
    {
        _save?.BlueprintPurchased -= OnBlueprintPurchased;
        _bag?.UniqueResourceCollected -= OnUniqueResourceCollected;
        (_save, _bag) = (null, null);
        base.OnDisabled();
    }

    protected override void OnBeginInteraction(ResourceCollector target) { }
    protected override void OnEndInteraction(ResourceCollector target) { }

    private void OnUniqueResourceCollected(ResourceType type)
    {
        var (isFossil, isShell) = (ResourceHelper.IsFossil(type), ResourceHelper.IsShell(type));
        if (isFossil && !IsOnly(ResourceHelper.IsFossil) || isShell && !IsOnly(ResourceHelper.IsShell))
            return;
        var settings = GameSettings.Instance;
        if (settings.GetResourceDescription(isFossil ? ResourceType.FossilCommon : isShell ? ResourceType.Shell : type) is not { FirstTimeFoundInfoKey.Length: > 0 } found)
            return;
        Moments.WhenCalm(Location.Instance ?? (Component)this, MomentRank.Find, () => ShowMessage(MessageInfoType.Base, new MessageInfoData
        {
            NameKey = isShell ? settings.GetResourceNameKey(type) : found.NameKey,         // a coral is no shell
            DescriptionKey = found.FirstTimeFoundInfoKey,
            Icon = settings.GetResourceIcon(isFossil ? ResourceType.FossilCommon : type),
        }));
    }

    /// <summary>Whether the player has met just one of the family.</summary>
    private bool IsOnly(Func<ResourceType, bool> isFamily) => _bag!.UniqueCollectedResources.Count(isFamily) == 1;

    private void OnBlueprintPurchased(string blueprint)
    {
        if (_save!.GetPurchasedBlueprintsCount() > IntroducedBlueprints)
            return;
        Moments.WhenCalm(Location.Instance ?? (Component)this, MomentRank.Find, () => ShowMessage(MessageInfoType.Base, new MessageInfoData
        {
            NameKey = "blueprint_resource_name_key",
            DescriptionKey = "blueprint_resource_first_time_found_key",
            Icon = GameSettings.Instance.GetResourceViewIcon(IconType.Blueprint),
        }));
    }
}
