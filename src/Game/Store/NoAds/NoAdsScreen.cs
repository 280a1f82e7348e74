namespace Tidemark.Game;

/// <summary>Comes before an advert and offers a game without adverts.</summary>
public sealed class NoAdsScreen : UIScreen<NoAdsScreen, NoAdsScreen.Params, NoAdsScreen.Result>
{
    private const float PopTime = 0.3f;
    private const float Step = 0.05f;                   // seconds from one part of the screen to the next, as they appear and vanish

    [Authored] private Graphic _shade = null!;
    [Authored] private Group _description = null!;
    [Authored] private Group _timerRoot = null!;
    [Authored] private BarFill _timerBar = null!;
    [Authored] private LoomButton _purchaseButton = null!;
    [Authored] private LoomButton _continueButton = null!;

    private Routine? _countdown;
    private bool _isLeaving;

    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args) => GoBack(args);

    protected override void OnLoaded(Params parameters)
    {
        World.Clock.Pause(this);
        var alpha = _shade.Color.A;
        _shade.Color = _shade.Color.WithAlpha(0);
        FadeShade(alpha, 0);
        Pop(_description, 0);
        var delay = 0f;
        _timerRoot.SceneObject.SetActive(parameters.Duration > 0);
        if (parameters.Duration > 0)
            Pop(_timerRoot, delay += Step);
        _purchaseButton.SceneObject.SetActive(parameters.HasIapProductId);
        if (parameters.HasIapProductId)
            Pop(GroupOf(_purchaseButton), delay += Step);
        Pop(GroupOf(_continueButton), delay + Step);

        _purchaseButton.OnClick += () => Purchase(parameters.IapProductId);
        _continueButton.OnClick += () => Close(new Result(OfferAccepted: false));
        if (parameters.Duration > 0)
            _countdown = StartRoutine(CountDown(parameters.Duration));
        base.OnLoaded(parameters);
    }

    protected override void Close(Result? result)
    {
        if (_isLeaving)
            return;
        _isLeaving = true;
        _countdown?.Stop();
        ClosingStarted();
        World.Tweens.Kill(this);
        Vanish(_description, 0);
        var delay = 0f;
        if (_timerRoot.SceneObject.IsActive)
            Vanish(_timerRoot, delay = Step);
        if (_purchaseButton.SceneObject.IsActive)
            Vanish(GroupOf(_purchaseButton), delay += Step);
        delay += Step;
        Vanish(GroupOf(_continueButton), delay);
        FadeShade(0, delay).OnCompleted(() =>
        {
            World.Clock.Resume(this);
            base.Close(result ?? new Result(OfferAccepted: false));
        });
    }

    private static Group GroupOf(LoomButton button) => button.GetComponent<Group>()!;

    private void Pop(Group part, float delay)
    {
        var (alpha, bounce) = part.ToFadeTarget().DOShowBounce(PopTime, delay: delay);
        alpha.SetId(this).SetUnscaled();
        bounce.SetId(this).SetUnscaled();
    }

    private void Vanish(Group part, float delay)
    {
        var (alpha, scale) = part.ToFadeTarget().DOHideBounce(PopTime, delay: delay);
        alpha.SetId(this).SetUnscaled();
        scale.SetId(this).SetUnscaled();
    }

    private Tween FadeShade(float alpha, float delay) => _shade.FadeTo(alpha, PopTime).SetDelay(delay).SetId(this).SetUnscaled();

    // The countdown stands still while the player pays.
    private IEnumerator<Wait> CountDown(float duration)
    {
        for (var left = duration; left > 0;)
        {
            _timerBar.Amount = Math.Clamp(left / duration, 0, 1);
            if (Interactable)
                left -= World.Clock.UnscaledDeltaTime;
            yield return Wait.Frame;
        }
        _countdown = null;
        Close(new Result(OfferAccepted: false));
    }

    private void Purchase(string productId)
    {
        Interactable = false;
        IapServiceHelper.PurchaseProduct(productId, result =>
        {
            if (!this.IsAlive())
                return;
            Interactable = true;
            if (result.IsSucceeded)
                Close(new Result(OfferAccepted: true));
        });
    }

    /// <param name="ShowNoAds">Not used.</param>
    /// <param name="Duration">Seconds until the screen closes by itself; 0 for never.</param>
    /// <param name="IapProductId">The product that ends the adverts; empty if it is not for sale.</param>
    public sealed record Params(bool ShowNoAds, float Duration, string IapProductId)
    {
        public bool HasIapProductId => !string.IsNullOrEmpty(IapProductId);
    }

    public sealed record Result(bool OfferAccepted);
}
