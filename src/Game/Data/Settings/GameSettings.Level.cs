namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private LevelSettings _levelSettings = new();

    /// <summary>The caves of the main island that come first, in this order.</summary>
    public IReadOnlyList<string> FirstCaves => _levelSettings.FirstCaves;

    /// <summary>The caves among which the gates of the main island choose at present.</summary>
    public List<string> Caves
    {
        get
        {
            var caves = new List<string>(_levelSettings.Caves);
            if (_levelSettings.DistantIslandCavesForPortalGate is { Count: > 0 } kinds)
                caves.AddRange(DistantIslandCaves.Where(island => kinds.Contains(island.Type)).SelectMany(island => island.Caves));
            else if (GameSaveData.Instance is { RedPortalStoneWasFound: true })
                caves.AddRange(_levelSettings.HardCaves);
            return caves;
        }
    }

    /// <summary>The caves of all kinds of islands, without the hard ones.</summary>
    public List<string> AllCaves => [.. _levelSettings.Caves, .. DistantIslandCaves.SelectMany(island => island.Caves)];

    public IReadOnlyList<IslandMapCavesContainer> DistantIslandCaves => _levelSettings.DistantIslandCaves;

    /// <summary>Whether the ship sails to the princess first.</summary>
    public bool UsePrincessIsland => _levelSettings.UsePrincessIsland;

    public string PrincessIsland => _levelSettings.PrincessIsland;
    public string FishingIsland => _levelSettings.FishingIsland;
    public string HuntIsland => _levelSettings.HuntIsland;
    public string FarmIsland => _levelSettings.FarmIsland;
    public bool UseIntro => _levelSettings.UseIntro;
    public int IntroEnemyLevel => _levelSettings.IntroEnemyLevel;
    public string IntroFirstScene => _levelSettings.IntroFirstScene;
    public string FirstScene => UseIntro ? IntroFirstScene : GameSaveData.LevelName;
    public bool IntroSkipDungeon => _levelSettings.IntroSkipDungeon;
    public float TeleportDelay => _levelSettings.TeleportDelay;

    /// <summary>Resources for which hints lead to the main island.</summary>
    public IReadOnlyList<ResourceType> LevelResources => _levelSettings.LevelResources;

    public IReadOnlyList<ResourceType> UndergroundLevelResources => _levelSettings.UndergroundLevelResources;

    public bool IsCaveKnown(string cave) =>
        _levelSettings.FirstCaves.Contains(cave) || _levelSettings.Caves.Contains(cave) || _levelSettings.HardCaves.Contains(cave)
        || _levelSettings.DistantIslandCaves.Exists(island => island.Caves.Contains(cave));

    public bool IsSpecialDistantIsland(string island) => island == PrincessIsland || island == FishingIsland || island == HuntIsland || island == FarmIsland;

    public IReadOnlyList<string>? GetDistantIslandCaves(IslandMapType type) =>
        type == IslandMapType.None ? null : _levelSettings.DistantIslandCaves.Find(island => island.Type == type)?.Caves;

    public LevelCanvasSettings GetLevelCanvasSettings(string name) => _levelSettings.LevelCanvasSettings.Find(level => level.Name == name) ?? new LevelCanvasSettings();

    /// <summary>The caves of one kind of island.</summary>
    public sealed class IslandMapCavesContainer
    {
        [field: Authored] public IslandMapType Type { get; private set; } = IslandMapType.None;
        [field: Authored(Names = typeof(LevelNames))] public List<string> Caves { get; private set; } = [];
    }

    private sealed class LevelSettings
    {
        [field: Authored(Names = typeof(LevelNames))] public List<string> FirstCaves { get; private set; } = [];
        [field: Authored(Names = typeof(LevelNames))] public List<string> Caves { get; private set; } = [];

        /// <summary>Caves for players who have found the red portal stone.</summary>
        [field: Authored(Names = typeof(LevelNames))] public List<string> HardCaves { get; private set; } = [];

        /// <summary>Kinds of islands whose caves also appear on the main island.</summary>
        [field: Authored] public List<IslandMapType> DistantIslandCavesForPortalGate { get; private set; } = [];

        [field: Authored] public List<IslandMapCavesContainer> DistantIslandCaves { get; private set; } = [];
        [field: Authored] public bool UsePrincessIsland { get; private set; } = true;
        [field: Authored(Names = typeof(LevelNames))] public string PrincessIsland { get; private set; } = "Princess_Island";
        [field: Authored(Names = typeof(LevelNames))] public string FishingIsland { get; private set; } = "DistantIsland_46_Fishing";
        [field: Authored(Names = typeof(LevelNames))] public string HuntIsland { get; private set; } = "DistantIsland_47_Hunt";
        [field: Authored(Names = typeof(LevelNames))] public string FarmIsland { get; private set; } = "DistantIsland_48_Farm";
        [field: Authored] public bool UseIntro { get; private set; } = true;
        [field: Authored] public int IntroEnemyLevel { get; private set; } = 2;
        [field: Authored(Names = typeof(LevelNames))] public string IntroFirstScene { get; private set; } = "Intro_1_IslandCaveEntering";
        [field: Authored] public bool IntroSkipDungeon { get; private set; }
        [field: Authored] public float TeleportDelay { get; private set; } = 0.5f;                 // seconds
        [field: Authored] public List<LevelCanvasSettings> LevelCanvasSettings { get; private set; } = [];
        [field: Authored] public List<ResourceType> LevelResources { get; private set; } = [];
        [field: Authored] public List<ResourceType> UndergroundLevelResources { get; private set; } = [];
    }
}
