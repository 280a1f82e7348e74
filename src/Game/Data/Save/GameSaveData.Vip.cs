using Newtonsoft.Json;

namespace Tidemark.Game;

// What the player knows of the subscription.
public sealed partial class GameSaveData
{
    [JsonProperty] private bool _vipOffernWasShown;
    [JsonProperty] private bool _lastSessionVipStatus;

    public event Action? VipOfferShown;

    /// <summary>The offer is due: after certain missions, and when a subscription has run out.</summary>
    [JsonProperty("_needToShowVipScreen")] public bool NeedToShowVipScreen { get; private set; }

    public bool WasVipOfferShown => _vipOffernWasShown || Settings.FirstMissionForShowVipOffer is { } mission && WasTutorialCompleted(mission);

    public void MarkVipAsBought() => _lastSessionVipStatus = true;

    public void VipOfferWasShown()
    {
        _vipOffernWasShown = true;
        VipOfferShown?.Invoke();
    }

    /// <summary>Notes a subscription that ran out since the last look. The offer itself is made by the store, so the answer is always no.</summary>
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
