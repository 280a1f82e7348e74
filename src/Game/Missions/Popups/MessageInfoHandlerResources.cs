namespace Tidemark.Game;

/// <summary>Tells at a site where to get what the player has none of, and leads there.</summary>
public sealed class MessageInfoHandlerResources : MessageInfoHandler
{
    [Authored] private LimitedResourceReceiver? _limitedResourceReceiver;
    [Authored] private EndlessResourceReceiver? _endlessResourceReceiver;
    [Authored] private FocusCameraInfoAction _focusCameraInfoAction = null!;
    [Authored] private ResourceType _resourceType = ResourceType.None;          // asked for where there is no site
    [Authored] private List<ResourceType> _fishResources = [ResourceType.Fish, ResourceType.Fish2, ResourceType.Fish3];

    protected override MessageInfoData MessageInfoData
    {
        get
        {
            var tip = new ResourceTip(_resourceType);
            _focusCameraInfoAction.SetTarget(() => tip.Target);
            return new MessageInfoData
            {
                DescriptionKey = tip.TextKey,
                Icon = GameSettings.Instance.GetResourceIcon(_resourceType),
                IconScale = 0.7f,
                FocusCameraInfoAction = _focusCameraInfoAction,
            };
        }
    }

    private LimitedResourceReceiverBase? Site => _limitedResourceReceiver ?? (LimitedResourceReceiverBase?)_endlessResourceReceiver;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Site?.ResourceViewReceived += OnReceived;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Site?.ResourceViewReceived -= OnReceived;
    }

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        // Without its blueprint nobody knows the price yet. And nobody reads while he fights.
        if (!GameSettings.Instance.ShowResourceCollectTip || Site is { LockedByBlueprint: true } || Airspace.Current.Business == Business.Fight)
            return;
        if (Site is { SceneObject.IsActive: true })
            _resourceType = GetResourceTypeForTip();
        if (_resourceType != ResourceType.None)
            ShowTip(_resourceType);
    }

    // Goods that still flew to him when he came may have been what he lacked.
    private void OnReceived(ResourceType type)
    {
        if (type != _resourceType || Targets.Count == 0 || Site is not { IsFull: false } site || site.GetLeftAmount(type) > 0)
            return;
        HideMessage();
        OnBeginInteraction(Targets[0]);
    }

    private void ShowTip(ResourceType type)
    {
        if (type is ResourceType.Scroll or ResourceType.Gold)
            NotEnough.ShowAdvancedHint(type, null, showStore: true);
        else
            ShowMessage(MessageInfoType.BaseButton);
    }

    private ResourceType GetResourceTypeForTip()
    {
        var settings = GameSettings.Instance;
        var fromFarAway = Location.Instance?.LevelName switch
        {
            GameSaveData.LevelName => settings.DistantResources.Concat(settings.UndergroundLevelResources),
            GameSaveData.UndergroundLevelName => settings.LevelResources.Concat(settings.DistantResources),
            _ => Enumerable.Empty<ResourceType>(),
        };
        foreach (var type in _fishResources.Prepend(ResourceType.Scroll).Prepend(ResourceType.Gold).Concat(fromFarAway))
        {
            if (TipShouldBeShown(type))
                return type;
        }
        // What grows or is made here may still be new to the player.
        return Site?.ResourceSets.Find(part => TipShouldBeShown(part.Type) && ResourceTip.FindSource(part.Type) is not null)?.Type ?? ResourceType.None;
    }

    private bool TipShouldBeShown(ResourceType type) =>
        Site is { } site && site.GetLeftAmount(type) > 0 && GameSaveData.Current.GetResource(ResourceStorage.PlayerStorageName, type) == 0;
}
