namespace Tidemark.Game;

/// <summary>Tells the player why goods stay on the ground. Such a popup goes by itself.</summary>
public sealed class MessageInfoHandlerFullBag : MessageInfoHandler
{
    [Authored] private ResourceCollector _collector = null!;
    [Authored] private Sprite? _icon;
    [Authored] private float _pause = 20;                   // seconds in which it is not said again

    private double _silentUntil;

    protected override MessageInfoData MessageInfoData => new() { NameKey = "bag_full_key", DescriptionKey = "bag_full_tip_key", Icon = _icon };

    protected override void OnCreated()
    {
        base.OnCreated();
        _collector.Refused += OnRefused;
    }

    protected override void OnBeginInteraction(ResourceCollector target) { }
    protected override void OnEndInteraction(ResourceCollector target) { }

    private void OnRefused()
    {
        // A popup would chase away the hand that points at something.
        if (World.Clock.Time < _silentUntil || MessageInfoFactory.Instance is null || TutorialController.Instance is { ClickTutorial.CurrentParams: not null })
            return;
        _silentUntil = World.Clock.Time + _pause;
        ShowMessage(MessageInfoType.Base);
    }
}
