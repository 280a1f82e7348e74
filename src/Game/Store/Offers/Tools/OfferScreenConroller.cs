namespace Tidemark.Game;

/// <summary>Opens the screens of what the player finds. While one is open, nothing else is offered.</summary>
public sealed class OfferScreenConroller : Singleton<OfferScreenConroller>
{
    private const int Minute = 60;

    private int _activeOfferScreenCount;

    public bool HasActiveOfferScreen => _activeOfferScreenCount > 0;

    /// <summary>What is in a bag of coins; they grow with the hero.</summary>
    public static int BonusCoins => (int)(GameSettings.Instance.BonusXFactorPowerToCoins * GameSettings.Instance.GetUpgradeDescriptor(UpgradeType.PlayerPower).GetCurrentLevelValue());

    /// <summary>Offers a golden tool. Who refuses it is not asked again for a while.</summary>
    public void ShowOfferScreen(UpgradeType type)
    {
        _activeOfferScreenCount++;
        var minutes = (int)(PlayerBoostController.Instance?.Time ?? 0) / Minute;
        OfferScreen.Show(new OfferScreen.Parameters(type, minutes), result =>
        {
            _activeOfferScreenCount--;
            if (result is { OfferTaken: true })
                PlayerActiveBoostController.Instance?.ApplyOfferBonus(type, createIcon: true);
            else
                PlayerActiveBoostController.Instance?.CreateOffer(type);
        });
    }

    /// <summary>Offers a multiple of some coins.</summary>
    /// <param name="callback">Gets the coins that the player shall have: all that the screen has promised.</param>
    /// <param name="earned">Hears at once how many more he has earned, if he has.</param>
    public void ShowBonusOfferScreen(Action<int> callback, Action<int>? earned = null)
    {
        _activeOfferScreenCount++;
        var (coins, factor) = (BonusCoins, GameSettings.Instance.BonusXFactor);
        BonusScreen.Show(new BonusScreen.Parameters(factor, coins), result =>
        {
            callback(result is { Earned: true } ? coins * factor : coins);
            _activeOfferScreenCount--;
        }, shownCallback: screen => screen.Answered += result =>
        {
            if (result is { Earned: true })
                earned?.Invoke(coins * (factor - 1));
        });
    }
}
