namespace Tidemark.Game;

/// <summary>Offers a single basket of goods, without the rest of the store.</summary>
public sealed class ResourceOfferScreen : PopupScreen<ResourceOfferScreen, ResourceOfferScreen.Parameters, ResourceOfferScreen.Result>
{
    [Authored] private Transform _parentTrans = null!;

    protected override bool PausesGame => true;

    public void Close(bool purchased) => Close(new Result(purchased));

    protected override void OnLoaded(Parameters parameters)
    {
        var card = ResourceOfferScreenButton.Create(parameters.IAPConfig, _parentTrans, parameters.Source, isStore: false);
        card.GetComponent<Box>()!.Anchor = Anchor.Center;
        card.Closing += Close;
        base.OnLoaded(parameters);
    }

    protected override void Close(Result? result) => base.Close(result ?? new Result(Purchased: false));

    /// <param name="IAPConfig">The basket.</param>
    /// <param name="Source">What offers the basket, for the statistics.</param>
    public sealed record Parameters(IAPResourceOfferSettings IAPConfig, string Source);

    public sealed record Result(bool Purchased);
}
