namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private LevelDailySet _levelDailyMissionSet = new();

    /// <summary>Whether the store has <see cref="DailyProducts"/>.</summary>
    public bool LevelDailyMissionSetEnabled => _levelDailyMissionSet.Enabled;

    /// <summary>Whether pictures of new products rise from the store's button.</summary>
    public bool ShowDailyResourcePopup => _levelDailyMissionSet.ShowResourcePopup;

    public float MissionDailyResourceCountMultiplier => _levelDailyMissionSet.ResourceCountMultiplier;

    /// <summary>The prices of the store's daily products, in gold.</summary>
    public IReadOnlyList<int> DailyOfferPriceOrder => _levelDailyMissionSet.PriceOrder;

    /// <summary>What the store sells while a mission runs.</summary>
    public MissionDailyDataSet? GetMissionDailyDataSet(string level, string mission) =>
        _levelDailyMissionSet.List.Find(set => set.Level == level)?.Sets.Find(set => set.Mission == mission);

    public sealed class MissionDailyDataSet
    {
        [Authored] private int _minOfferPrice;

        [field: Authored(IsMain = true, Names = typeof(MissionNames))] public string Mission { get; private set; } = "";
        [field: Authored] public int OfferCount { get; private set; } = 5;

        /// <summary>The resources that the store sells first.</summary>
        [field: Authored] public List<ResourceType> ResourcePriority { get; private set; } = [];

        public int MinOfferPrice => _minOfferPrice > 0 ? _minOfferPrice : Instance._levelDailyMissionSet.MinOfferPrice;
    }

    private sealed class LevelDailyMissionSet
    {
        [field: Authored(Names = typeof(LevelNames))] public string Level { get; private set; } = "";
        [field: Authored] public List<MissionDailyDataSet> Sets { get; private set; } = [];
    }

    private sealed class LevelDailySet : GameSettingsList<LevelDailyMissionSet>
    {
        [field: Authored] public bool Enabled { get; private set; } = true;
        [field: Authored] public bool ShowResourcePopup { get; private set; }
        [field: Authored] public int MinOfferPrice { get; private set; } = 15;
        [field: Authored] public float ResourceCountMultiplier { get; private set; } = 1;
        [field: Authored] public List<int> PriceOrder { get; private set; } = [];
    }
}
