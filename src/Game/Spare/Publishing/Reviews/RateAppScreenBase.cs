namespace Tidemark.Game;

/// <summary>A screen that asks the player to rate the game.</summary>
public abstract class RateAppScreenBase<T> : UIScreen<T> where T : RateAppScreenBase<T>
{
    private const float FadeTime = 0.55f;

    [Authored] private LoomButton _rateButton = null!;
    [Authored] private LoomButton _closeButton = null!;

    public static void ShowIfRequired(Action<object?>? callback) => Show(callback);

    /// <summary>Opens the page where the game can be rated.</summary>
    public static void OpenGooglePlay() => Zephkit.Current.Pages.OpenStorePage();

    /// <summary>Hides the close button for a while, so that nobody closes the question unread.</summary>
    public void ShowCloseButtonAfterDelay(float delay)
    {
        _closeButton.alpha = 0;
        _closeButton.IsInteractable = false;
        World.Tweens.To(() => _closeButton.alpha, alpha => _closeButton.alpha = alpha, 1, FadeTime).SetTarget(this).SetEase(Ease.OutQuad).SetDelay(delay)
            .OnStarted(() => _closeButton.IsInteractable = true);
    }

    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args)
    {
        if (!Edition.GameCtrl.ShowBackCloseView)
            return;
        if (_closeButton.IsInteractable)
            Close(null);
        else
            args.Suppress();
    }

    protected override void OnCreated()
    {
        _rateButton.OnClick += () =>
        {
            OpenGooglePlay();
            Close(null);
        };
        _closeButton.OnClick += () => Close(null);
    }
}
