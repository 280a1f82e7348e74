namespace Tidemark.Game;

/// <summary>Tells where diamonds lie. Its own area is silent; it speaks when the player comes near a place that it is given.</summary>
public sealed class MessageInfoHandlerDiamond : MessageInfoHandler
{
    [Authored] private PlayerTrigger? _place;

    protected override MessageInfoData MessageInfoData => new() { DescriptionKey = "diamond_collect_tip_key", Icon = GameSettings.Instance.GetResourceIcon(ResourceType.Diamond) };

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _place?.Triggered += OnPlayerNear;
    }

    protected override void OnDisabled()
    {
        _place?.Triggered -= OnPlayerNear;
        base.OnDisabled();
    }

    protected override void OnBeginInteraction(ResourceCollector target) { }

    private void OnPlayerNear(bool isNear)
    {
        if (isNear)
            ShowMessage(MessageInfoType.Base);
        else
            HideMessage();
    }
}
