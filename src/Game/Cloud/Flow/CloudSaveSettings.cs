using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Whether and when the save is kept on the game server too.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed partial class CloudSaveSettings
{
    [Authored, JsonProperty] private bool _isEnabled;
    [Authored, JsonProperty] private CloudSaveFirstLaunchAction _firstLaunchAction;
    [Authored, JsonProperty] private bool _showLoginAfterFirstIAP;
    [Authored, JsonProperty] private float _firstIAPLoginPopupDelay = 7;    // seconds
    [Authored, JsonProperty] private CloudSaveTriggers _triggers;
    [Authored, JsonProperty] private int _syncDeltaSeconds;
    [Authored, JsonProperty] private int _islandLevelStep = 3;
    [Authored, JsonProperty] private int _userLevelStep = 1;
    [Authored, JsonProperty] private int _timer = 15;                       // minutes
    [Authored, JsonProperty] private int _purchaseIapDelaySeconds = 10;

    public bool IsEnabled => _isEnabled && Cloud.GameServerSettings.Current.IsSet;

    public CloudSaveFirstLaunchAction FirstLaunchAction => _firstLaunchAction;
    public bool AutoLoginOnStart => FirstLaunchAction == CloudSaveFirstLaunchAction.AutoLogin && IsFirstLaunch;

    /// <summary>Whether a new player is offered to go on with the save that he has on another computer.</summary>
    public bool ShowLoginOnStart => FirstLaunchAction == CloudSaveFirstLaunchAction.ShowLoginScreen && IsFirstLaunch;

    public bool ShowLoginAfterFirstIAP => _showLoginAfterFirstIAP;

    /// <summary>Seconds between a first purchase and the sign-in screen.</summary>
    public float FirstIAPLoginPopupDelay => _firstIAPLoginPopupDelay;

    public CloudSaveTriggers Triggers => _triggers;

    /// <summary>
    /// If the cloud save is this many seconds newer than the player's own, he is asked which one he wants. Counts only for saves of older versions of
    /// the game.
    /// </summary>
    public int SyncDeltaSeconds => _syncDeltaSeconds;

    /// <summary>New experience uploads the save only while the island level is a multiple of this number. With 0 it never does.</summary>
    public int IslandLevelStep => _islandLevelStep;

    /// <summary>Like <see cref="IslandLevelStep"/>, for the player's own level.</summary>
    public int UserLevelStep => _userLevelStep;

    /// <summary>Minutes between two regular uploads; fewer than 3 count as 3.</summary>
    public int Timer => _timer;

    public int PurchaseIapDelaySeconds => _purchaseIapDelaySeconds;

    private static bool IsFirstLaunch => LoomGameSaveData.Instance is { IsFirstLaunch: true };

    public bool IsTriggerEnabled(CloudSaveTriggers trigger) => (Triggers & trigger) != 0;
}
