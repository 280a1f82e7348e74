using Newtonsoft.Json;

namespace Tidemark.Game;

// The home: its level, its rooms and what still has to be swept out of them.
public sealed partial class GameSaveData
{
    [JsonProperty] private int _homeLevel;
    [JsonProperty] private int _homeXp;
    [JsonProperty] private Dictionary<HomeRoomType, HomeRoomContainer> _homeRooms = [];
    [JsonProperty] private Dictionary<HomeRoomType, HashSet<int>> _homeRoomCleaningState = [];

    public event Action<int>? HomeWasUpgraded;
    public event Action<int>? HomeXPUpdated;
    public event Action<HomeRoomType>? RoomCleaned;

    [JsonProperty("_firstHomeEntering")] public bool FirstHomeEntering { get; set; } = true;

    /// <summary>The last mission for which the explanation of home levels opened by itself.</summary>
    [JsonProperty("_previousUpgradeHomeTutorial")] public string PreviousUpgradeHomeTutorial { get; set; } = "";

    /// <summary>How often the explanation of home levels has opened by itself.</summary>
    [JsonProperty("_upgradeHomeTutorialCount")] public int UpgradeHomeTutorialCount { get; set; }

    /// <summary>How many rooms the player has added. Furniture raises <see cref="HomeXPLevel"/> instead.</summary>
    public int HomeLevel
    {
        get => _homeLevel;
        set
        {
            if (_homeLevel == value)
                return;
            Around.LogEvent(GameEventType.HomeRoomPurchase, _homeLevel.ToString());
            _homeLevel = value;
            HomeWasUpgraded?.Invoke(value);
        }
    }

    public int HomeXp
    {
        get => _homeXp;
        set
        {
            _homeXp = value;
            HomeXPUpdated?.Invoke(value);
        }
    }

    public int HomeXPLevel => Settings.GetLevelForHomeXP(_homeXp);
    public IReadOnlyDictionary<HomeRoomType, HomeRoomContainer> HomeRooms => _homeRooms;

    /// <summary>Every save holds <see cref="HomeLevel"/> under two keys. This is the second one.</summary>
    [JsonProperty("HomeLevel")] internal int SavedHomeLevel { get => _homeLevel; set => _homeLevel = value; }

    public bool IsRoomAvailable(HomeRoomType room) => Settings.IsRoomAwailable(room, _homeLevel);
    public bool IsRoomForPurchase(HomeRoomType room) => Settings.IsRoomForPurchase(room, _homeLevel);

    public HomeRoomContainer GetRoom(HomeRoomType room)
    {
        var furnished = GetOrCreate(_homeRooms, room);
        furnished.UseDefaults(Settings.DefaultRoomFloor, Settings.DefaultRoomWalls);
        return furnished;
    }

    /// <param name="trash">The number of the heap in its room.</param>
    /// <param name="total">How many heaps the room had.</param>
    public void SetTrashCleaned(HomeRoomType room, int trash, int total)
    {
        GetOrCreate(_homeRoomCleaningState, room).Add(trash);
        if (IsRoomCleaned(room, total))
            RoomCleaned?.Invoke(room);
    }

    /// <summary>Marks all heaps of a room as swept, without raising an event.</summary>
    public void SetRoomCleaned(HomeRoomType room, int total) => _homeRoomCleaningState[room] = [.. Enumerable.Range(0, total)];

    public bool IsRoomCleaned(HomeRoomType room, int total) => _homeRoomCleaningState.TryGetValue(room, out var cleaned) && cleaned.Count == total;
    public bool IsTrashCleaned(HomeRoomType room, int trash) => _homeRoomCleaningState.TryGetValue(room, out var cleaned) && cleaned.Contains(trash);
    public bool TryGetHomeRoomCleaningState(HomeRoomType room, out HashSet<int>? cleaned) => _homeRoomCleaningState.TryGetValue(room, out cleaned);
}
