namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private OfferSettings _offerSettings = new();

    /// <summary>The mission after which chests may by chance jump out of trees and rocks.</summary>
    public string OffersAfterMission => _offerSettings.OffersAfterMission;

    /// <summary>Seconds until a player who has refused a golden tool may be offered another one.</summary>
    public float OfferTime => _offerSettings.OfferTime;

    public float BoostTime => _offerSettings.BoostTime;
    public float BoostCooldownTime => _offerSettings.BoostCooldownTime;
    public float ChestCooldownTime => _offerSettings.ChestCooldownTime;
    public int ChestMoneyAmount => _offerSettings.ChestMoneyAmount;

    /// <summary>With 3, every third coin chest offers a multiple of its coins.</summary>
    public int ChestMoneyXPeriod => _offerSettings.ChestMoneyXPeriod;

    public int ChestMoneyXFactor => _offerSettings.ChestMoneyXFactor;

    /// <summary>The size of pickups that are marked as small.</summary>
    public float ResourceDownScale => _offerSettings.ResourceDownScale;

    /// <summary>The chance in percent that a chest jumps out. For a chest with a tool the settings hold 1 more than the chance: 2 means one blow in a hundred.</summary>
    public int GetOfferDropChance(OfferResourceType type) => _offerSettings.OfferDropChances.Find(offer => offer.OfferType == type)?.Chance ?? 0;

    private sealed class OfferDropChance
    {
        [field: Authored] public OfferResourceType OfferType { get; private set; }
        [field: Authored] public int Chance { get; private set; } = 5;
    }

    private sealed class OfferSettings
    {
        [field: Authored] public List<OfferDropChance> OfferDropChances { get; private set; } = [];
        [field: Authored(Names = typeof(MissionNames))] public string OffersAfterMission { get; private set; } = "";
        [field: Authored] public float OfferTime { get; private set; } = 60;
        [field: Authored] public float BoostTime { get; private set; } = 60;
        [field: Authored] public float BoostCooldownTime { get; private set; } = 120;
        [field: Authored] public float ChestCooldownTime { get; private set; } = 120;
        [field: Authored] public int ChestMoneyAmount { get; private set; } = 50;
        [field: Authored] public int ChestMoneyXPeriod { get; private set; } = 3;
        [field: Authored] public int ChestMoneyXFactor { get; private set; } = 3;
        [field: Authored] public float ResourceDownScale { get; private set; } = 0.8f;
    }
}
