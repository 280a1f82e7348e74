namespace Tidemark.Game;

/// <summary>Opens the market's screen. At first a <see cref="ResourceConverter"/> trades instead.</summary>
public sealed class ShopScreenTrigger : ScreenTrigger<ShopScreen, ShopScreen.Parameters>
{
    [Authored] private bool _forceMultyConverter;       // opens the screen from the first day

    protected override bool CanOpen => _forceMultyConverter || GameSaveData.Current.IsMultiConverterEnabled;
    protected override bool HasOffer => GameSettings.Instance.GetResourceExchangeRates().Any(static rate => GameSaveData.Current.Backpack.GetResource(rate.Type) - Provisions.Count(rate.Type) >= rate.Count);
    protected override ShopScreen.Parameters Parameters => new();
}
