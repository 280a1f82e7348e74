namespace Tidemark.Game;

/// <summary>Tells at a site where to get goods of which the player has none.</summary>
public sealed class MessageInfoHandlerResources : MessageInfoHandler
{
    private const float LookTime = 0.5f;                                        // seconds between two checks

    [Authored] private LimitedResourceReceiver? _limitedResourceReceiver;
    [Authored] private EndlessResourceReceiver? _endlessResourceReceiver;
    [Authored] private FocusCameraInfoAction _focusCameraInfoAction = null!;
    [Authored] private ResourceType _resourceType = ResourceType.None;          // the goods that the tip is about
    [Authored] private List<ResourceType> _fishResources = [ResourceType.Fish, ResourceType.Fish2, ResourceType.Fish3];

    private Routine? _waiting;
    private double _paidAt;

    protected override MessageInfoData MessageInfoData
    {
        get
        {
            var tip = new ResourceTip(_resourceType);
            _focusCameraInfoAction.SetTarget(() => Show(tip));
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

    // A site without its blueprint does not ask for goods yet. While it says which goods it leaves to the hero, a tip would be too much to read.
    private bool CanTell => GameSettings.Instance.ShowResourceCollectTip && Site is not ({ LockedByBlueprint: true } or { IsTelling: true }) && Eye.IsFree(Attention.Fight);

    private static Transform? Show(ResourceTip tip)
    {
        Guide.Current.Seek(tip.Type);
        var place = tip.Target;
        // Fish come only when somebody is there, and the camera would show empty water.
        place?.GetComponent<FishingPlace>()?.Spawn();
        return place;
    }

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
        _paidAt = World.Clock.Time;
        StopRoutine(_waiting);
        _waiting = Site is null ? null : StartRoutine(WaitRoutine());
        if (!CanTell)
            return;
        if (Site is { SceneObject.IsActive: true })
            _resourceType = GetResourceTypeForTip();
        if (_resourceType != ResourceType.None)
            ShowTip(_resourceType);
    }

    /// <summary>Shows a tip later, if the player stays at the site and only then needs one.</summary>
    private IEnumerator<Wait> WaitRoutine()
    {
        while (true)
        {
            yield return Wait.Seconds(LookTime);
            if (Targets.Count == 0 || Site is not { IsFull: false })
                yield break;
            if (Site.IsTelling)
                HideMessage();
            if (IsTelling || !CanTell || World.Clock.Time < _paidAt + Intent.Waiting)
                continue;
            // This routine gives no tips for scrolls and gold, as these open a whole screen.
            if (GetResourceTypeForTip() is not (ResourceType.None or ResourceType.Scroll or ResourceType.Gold) and var type)
            {
                _resourceType = type;
                ShowTip(type);
            }
        }
    }

    // Once the site has all of these goods, the tip for them no longer holds. Another tip may take its place.
    private void OnReceived(ResourceType type)
    {
        _paidAt = World.Clock.Time;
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
        // Goods of this island get a tip too, as the player may not know yet where to find them.
        return Site?.ResourceSets.Find(part => TipShouldBeShown(part.Type) && !IsInSight(part.Type) && ResourceTip.FindSource(part.Type) is not null)?.Type ?? ResourceType.None;
    }

    /// <summary>Whether the player can see for himself where some of the goods can be gathered now.</summary>
    private static bool IsInSight(ResourceType type) => GameplayCamera.Instance is { } camera
        && IslandMissionsSet.Instance?.ResourceEmitters.Any(place => place is ResourceEmitter { Health: > 0, SceneObject.IsActiveInHierarchy: true } source
            && source.ResourceType == type && camera.IsInPicture(source.Transform.Position) && Nearest.CanWalkTo(source.Transform.Position)) == true;

    private bool TipShouldBeShown(ResourceType type) =>
        Site is { } site && site.GetLeftAmount(type) > 0 && GameSaveData.Current.GetResource(ResourceStorage.PlayerStorageName, type) == 0;
}
