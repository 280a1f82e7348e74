namespace Tidemark.Game;

/// <summary>The counter of the market. At first a converter trades in its place.</summary>
public sealed class ShopScreenTrigger : ScreenTrigger<ShopScreen, ShopScreen.Parameters>
{
    [Authored] private bool _forceMultyConverter;       // trades in everything from the first day

    protected override bool CanOpen => _forceMultyConverter || GameSaveData.Current.IsMultiConverterEnabled;
    protected override bool HasOffer => GameSettings.Instance.GetResourceExchangeRates().Any(static rate => GameSaveData.Current.Backpack.GetResource(rate.Type) - Provisions.Count(rate.Type) >= rate.Count);
    protected override ShopScreen.Parameters Parameters => new();
}
