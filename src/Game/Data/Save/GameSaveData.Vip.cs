using Newtonsoft.Json;

namespace Tidemark.Game;

// Whether the player has seen the offer of a subscription, and whether one has run out.
public sealed partial class GameSaveData
{
    [JsonProperty] private bool _vipOffernWasShown;
    [JsonProperty] private bool _lastSessionVipStatus;

    public event Action? VipOfferShown;

    /// <summary>Part of the save format. Nothing reads it, because the store offers the subscription anyway.</summary>
    [JsonProperty("_needToShowVipScreen")] public bool NeedToShowVipScreen { get; private set; }

    public bool WasVipOfferShown => _vipOffernWasShown || Settings.FirstMissionForShowVipOffer is { } mission && WasTutorialCompleted(mission);

    public void MarkVipAsBought() => _lastSessionVipStatus = true;

    public void VipOfferWasShown()
    {
        _vipOffernWasShown = true;
        VipOfferShown?.Invoke();
    }

    /// <summary>Saves whether a subscription has run out. Opens no screen and always returns false, because the store offers the subscription anyway.</summary>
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
