using Newtonsoft.Json;

namespace Tidemark.Game;

// Whether the player has seen the offer of a subscription, and whether one has run out.
public sealed partial class GameSaveData
{
    [JsonProperty] private bool _vipOffernWasShown;
    [JsonProperty] private bool _lastSessionVipStatus;

    public event Action? VipOfferShown;

    /// <summary>Whether the offer was ever due. Nothing reads this, as the store makes the offer itself.</summary>
    [JsonProperty("_needToShowVipScreen")] public bool NeedToShowVipScreen { get; private set; }

    public bool WasVipOfferShown => _vipOffernWasShown || Settings.FirstMissionForShowVipOffer is { } mission && WasTutorialCompleted(mission);

    public void MarkVipAsBought() => _lastSessionVipStatus = true;

    public void VipOfferWasShown()
    {
        _vipOffernWasShown = true;
        VipOfferShown?.Invoke();
    }

    /// <summary>Notes a subscription that has run out. The result is always false, as the store makes the offer itself.</summary>
    public bool TryShowVipScreen()
    {
        var isRunning = Around.HasAnySubscription;
        if (isRunning || !Settings.IsVipAvailable || !WasVipOfferShown)
            return false;
        if (Settings.ShowVipAfterExpire && _lastSessionVipStatus)
            NeedToShowVipScreen = true;
        _lastSessionVipStatus = false;
        return false;
    }
}
