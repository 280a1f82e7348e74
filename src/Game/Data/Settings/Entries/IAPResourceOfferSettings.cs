namespace Tidemark.Game;

/// <summary>Resources that the store or a trader offers again and again.</summary>
public sealed class IAPResourceOfferSettings
{
    [Authored] private int _cooldown;

    [field: Authored(Names = typeof(StoreProductNames))] public string ProductId { get; private set; } = "";
    [field: Authored] public List<StoreScreenRewardSettings> Rewards { get; private set; } = [];
    [field: Authored] public bool ShowOnEnable { get; private set; }
    [field: Authored] public float ShowOnEnableDelay { get; private set; } = 2;
    [field: Authored] public int SaleValue { get; private set; }
    [field: Authored] public int NeedVideoTimes { get; private set; }

    /// <summary>Seconds after a purchase until a trader sells the same again. In the store there is no wait.</summary>
    public float CooldownSec => _cooldown;

    public string ProductName => GameSurroundings.Current.GetText($"iap_{ProductId}_key");
}
