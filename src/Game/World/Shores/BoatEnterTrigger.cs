namespace Tidemark.Game;

/// <summary>Offers a boat to the hero when he stands beside it. In the prologue he gets on at once.</summary>
public sealed class BoatEnterTrigger : ResourceCollectorTrigger, GetOnBoatHandler
{
    [Authored] private PlayerBoat _boat = null!;
    [Authored] private BoatExitTrigger? _exitTrigger;

    private GetOnBoatButton? _getOnBoatButton;
    private ResourceCollector? _collector;

    public void GetOnBoat()
    {
        if (_collector.IsAlive())
            GetOnBoat(_collector);
        else
            HideButton();
    }

    public void GetOnBoat(ResourceCollector collector)
    {
        _boat.Enter(collector);
        _exitTrigger?.Exit();
    }

    public void ShowButton(ResourceCollector collector)
    {
        if (_getOnBoatButton is not null)
            return;
        _collector = collector;
        _getOnBoatButton = GetOnBoatButton.Create(this, Transform);
    }

    public void HideButton()
    {
        if (_getOnBoatButton.IsAlive())
            _getOnBoatButton.HideAndDestroy();
        (_getOnBoatButton, _collector) = (null, null);
    }

    protected override void OnBeginInteraction(ResourceCollector target) => AdsService.ShowInterstitial("ad_interstitial_boat_in", () =>
    {
        // The hero may have walked on during the advert.
        if (!this.IsAlive() || !Targets.Contains(target))
            return;
        FeedbacksLibrary.Instance?.InBoat.Play();
        if (GameSurroundings.Current.IsIntroScene)
            GetOnBoat(target);
        else
            ShowButton(target);
    });

    protected override void OnEndInteraction(ResourceCollector target) => HideButton();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        HideButton();
    }
}
