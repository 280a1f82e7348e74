using System.Numerics;
using Newtonsoft.Json;

namespace Tidemark.Game;

// The experience of the islands and that of the hero.
public sealed partial class GameSaveData
{
    [JsonProperty] private int _xp;
    [JsonProperty] private int _lockedXP;
    [JsonProperty] private string? _lockXPProduct;
    [JsonProperty] private int _playerXp;

    public event XPUpdateAction? XPUpdated;
    public event XPUpdateAction? PlayerXPUpdated;

    /// <summary>The present mission gives at least this much experience when it ends.</summary>
    [JsonProperty("_tutorialXp")] public int TutorialXP { get; set; }

    /// <summary>The experience of the islands. While a level stone locks it, new experience is kept for later.</summary>
    public int XP
    {
        get => _xp;
        set
        {
            if (XPLocked)
            {
                _lockedXP += value - _xp;
                return;
            }
            var previousLevel = XPLevel;
            _xp = value + _lockedXP;
            _lockedXP = 0;
            XPUpdated?.Invoke(_xp, previousLevel, XPLevel, null);
            Around.UploadSave(CloudSaveTriggers.IncreaseIslandLevel);
        }
    }

    public int XPLevel => Settings.GetLevelForXP(_xp);

    /// <summary>Whether a level stone locks the experience. A stone that this version does not sell is ignored, as nobody could pay it.</summary>
    public bool XPLocked => !string.IsNullOrEmpty(_lockXPProduct) && Settings.ContainsProduct(_lockXPProduct) && !IsProductPurchased(_lockXPProduct + "Purchase");

    /// <summary>The level stone that locks the experience until it is paid; null if none does.</summary>
    public string? LockXPProduct
    {
        get => _lockXPProduct;
        set
        {
            if (_lockXPProduct == value)
                return;
            _lockXPProduct = value;
            XPUpdated?.Invoke(_xp, XPLevel, XPLevel, null);
        }
    }

    public int PlayerXP => _playerXp;
    public int PlayerXPLevel => Settings.GetPlayerLevelForXP(_playerXp);

    public void AddPlayerXP(int amount, Vector3? source = null) => SetPlayerXP(_playerXp + amount, source);

    public void SetPlayerXP(int value, Vector3? source = null)
    {
        var previousLevel = PlayerXPLevel;
        _playerXp = value;
        PlayerXPUpdated?.Invoke(value, previousLevel, PlayerXPLevel, source);
        Around.UploadSave(CloudSaveTriggers.IncreaseUserLevel);
    }
}
