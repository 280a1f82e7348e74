namespace Tidemark.Game;

// Level changes and downloads hide the game behind the loading view; screens use the plain shadow of the base class.
public sealed partial class GameHudManager
{
    private const float CoverTime = 0.2f;       // seconds that the cover stays closed at least

    [Authored] private SplashTransition _loadingSplash = null!;

    public SplashTransition LoadingSplash => _loadingSplash;

    /// <param name="callback">Called when nothing of the game is seen any more.</param>
    /// <param name="delay">Seconds to wait first.</param>
    public new void ShowTransitShadow(Action? callback = null, float delay = 0) => _loadingSplash.Show(callback, delay, CoverTime);

    /// <param name="callback">Called when the game is seen again.</param>
    /// <param name="delay">Seconds to wait first.</param>
    public new void HideTransitShadow(Action? callback = null, float delay = 0) => _loadingSplash.Hide(callback, delay);

    /// <summary>Ends when nothing of the game is seen any more.</summary>
    public Task ShowTransitShadowAsync(float delay, CancellationToken token) => WaitFor(callback => ShowTransitShadow(callback, delay), token);

    /// <inheritdoc cref="ShowTransitShadowAsync(float, CancellationToken)"/>
    public Task ShowTransitShadowAsync(CancellationToken token) => ShowTransitShadowAsync(0, token);

    /// <summary>Covers the game before another save is loaded. The loaded game starts behind a cover in day colours, so this one has them too, even in the prologue.</summary>
    public Task ShowLastTideAsync(CancellationToken token) =>
        WaitFor(callback => _loadingSplash.Show(SplashTransition.ViewStyle.Normal, callback, 0, CoverTime), token);

    /// <summary>Ends when the game is seen again.</summary>
    public Task HideTransitShadowAsync(float delay, CancellationToken token) => WaitFor(callback => HideTransitShadow(callback, delay), token);

    /// <inheritdoc cref="HideTransitShadowAsync(float, CancellationToken)"/>
    public Task HideTransitShadowAsync(CancellationToken token) => HideTransitShadowAsync(0, token);

    private async Task WaitFor(Action<Action> begin, CancellationToken token)
    {
        var isWaiting = true;
        begin(() => isWaiting = false);
        while (isWaiting)
            await World.Tasks.NextFrame(token);
    }
}
