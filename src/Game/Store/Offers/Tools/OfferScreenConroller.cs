namespace Tidemark.Game;

/// <summary>Opens the screens of offers that the player finds in chests.</summary>
public sealed class OfferScreenConroller : Singleton<OfferScreenConroller>
{
    private const int Minute = 60;

    private int _activeOfferScreenCount;

    public bool HasActiveOfferScreen => _activeOfferScreenCount > 0;

    /// <summary>Offers a golden tool.</summary>
    /// <param name="answered">Called with whether the player has taken the tool.</param>
    public void ShowOfferScreen(UpgradeType type, Action<bool>? answered = null)
    {
        _activeOfferScreenCount++;
        var minutes = (int)(PlayerBoostController.Instance?.Time ?? 0) / Minute;
        OfferScreen.Show(new OfferScreen.Parameters(type, minutes), result =>
        {
            _activeOfferScreenCount--;
            var isTaken = result is { OfferTaken: true };
            if (isTaken)
                PlayerActiveBoostController.Instance?.ApplyOfferBonus(type, createIcon: true);
            else
                PlayerActiveBoostController.Instance?.CreateOffer(type);
            answered?.Invoke(isTaken);
        });
    }

    /// <summary>Offers a multiple of the coins that the player has just found.</summary>
    /// <param name="callback">Called with the number of coins that the player gets.</param>
    public void ShowBonusOfferScreen(Action<int> callback)
    {
        _activeOfferScreenCount++;
        var settings = GameSettings.Instance;
        var coins = (int)(settings.BonusXFactorPowerToCoins * settings.GetUpgradeDescriptor(UpgradeType.PlayerPower).GetCurrentLevelValue());
        BonusScreen.Show(
            new BonusScreen.Parameters(settings.BonusXFactor, coins),
            _ => _activeOfferScreenCount--,
            shownCallback: screen => screen.Answered += result => callback(result is { Earned: true } ? coins * settings.BonusXFactor : coins));
    }
}
