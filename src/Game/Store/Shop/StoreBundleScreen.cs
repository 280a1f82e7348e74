namespace Tidemark.Game;

/// <summary>Offers a single pack, without the rest of the store.</summary>
public sealed class StoreBundleScreen : PopupScreen<StoreBundleScreen, StoreBundleScreen.Parameters, StoreBundleScreen.Result>
{
    private const float LongestWait = 1;                // seconds that the screen waits for its picture

    [Authored] private Transform _cardRoot = null!;
    [Authored] private List<StoreScreenBundle> _templates = [];         // one for each IAPStoreColorType, in its order

    protected override bool PausesGame => true;

    public void Close() => Close(null);

    protected override void OnLoaded(Parameters parameters)
    {
        GameSession.Instance?.Offers.OnSeen(parameters.BundleSettings.BundleType);
        RootGroup!.Alpha = 0;
        var card = StoreScreen.CreateBundle(
            _templates, parameters.BundleSettings, _cardRoot, parameters.Source, isPurchased => Close(new Result(isPurchased)), 0.5f, "IAPStoreSpecialOfferBundle");
        card.GetComponent<Box>()!.Anchor = Anchor.Center;
        StartRoutine(Wait(card, parameters));
    }

    protected override void Close(Result? result) => base.Close(result ?? new Result(Purchased: false));

    /// <summary>Shows the screen together with its picture, or without it if the picture takes too long.</summary>
    private IEnumerator<Wait> Wait(StoreScreenBundle card, Parameters parameters)
    {
        var latest = World.Clock.UnscaledTime + LongestWait;
        yield return Engine.Wait.Until(() => card.IsReady || World.Clock.UnscaledTime >= latest);
        Appear(parameters);
    }

    private void Appear(Parameters parameters) => base.OnLoaded(parameters);

    /// <param name="BundleSettings">The pack.</param>
    /// <param name="Source">What offers the pack, for the statistics.</param>
    public sealed record Parameters(IAPStoreBundleSettings BundleSettings, string Source);

    public sealed record Result(bool Purchased);
}
