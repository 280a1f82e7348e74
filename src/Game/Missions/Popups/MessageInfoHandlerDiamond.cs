namespace Tidemark.Game;

/// <summary>Tells a player who has never found a diamond where diamonds lie.</summary>
public sealed class MessageInfoHandlerDiamond : MessageInfoHandler
{
    [Authored] private PlayerTrigger? _place;
    [Authored] private ResourceHoleEmitter? _hole;

    private bool _wasRead;

    protected override MessageInfoData MessageInfoData => new() { IsAboutPlace = true, DescriptionKey = "diamond_collect_tip_key", Icon = GameSettings.Instance.GetResourceIcon(ResourceType.Diamond) };

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _place?.Triggered += OnPlayerNear;
        _hole?.Collected += OnDug;
    }

    protected override void OnDisabled()
    {
        _place?.Triggered -= OnPlayerNear;
        _hole?.Collected -= OnDug;
        base.OnDisabled();
    }

    protected override void OnBeginInteraction(ResourceCollector target) { }

    protected override void OnRead() => _wasRead = true;

    private void OnDug(BaseResourceEmitter hole) => HideMessage();

    private void OnPlayerNear(bool isNear)
    {
        var isNews = !_wasRead && !GameSaveData.Current.Backpack.UniqueCollectedResources.Contains(ResourceType.Diamond);
        if (isNear && isNews && _hole is null or { SceneObject.IsActiveInHierarchy: true, Health: > 0 })
            ShowMessage(MessageInfoType.Base);
        else
            HideMessage();
    }
}
