using System.Numerics;
using Newtonsoft.Json;

namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private HomeSettings _homeSettings = new();

    public bool UseHome => _homeSettings.UseHome;
    public string LockedRoomFloor => _homeSettings.LockedRoomFloor;
    public string LockedRoomWalls => _homeSettings.LockedRoomWalls;
    public string DefaultRoomFloor => _homeSettings.DefaultRoomFloor;
    public string DefaultRoomWalls => _homeSettings.DefaultRoomWalls;

    public IReadOnlyList<HomePartContentDescriptor> HomePartContentDescriptors => _homeSettings.HomePartContentDescriptors;
    public IReadOnlyList<HomePartEconomyDescriptor> HomePartEconomyDescriptors => _homeSettings.HomePartEconomyDescriptors;

    /// <summary>Seconds that a pedestal of the furniture shop stays empty after a sale.</summary>
    public float HomeShopPresentationTime => _homeSettings.HomeShopPresentationTime;

    public float HomeDesignCameraDistance => _homeSettings.HomeDesignCameraDistance;

    /// <summary>The furniture that every player owns from the start.</summary>
    public IReadOnlyList<string> PrepurchasedHomeParts => _homeSettings.PrepurchasedHomeParts;

    public IReadOnlyList<string> FirstHomePartsForShop => _homeSettings.FirstHomePartsForShop;
    public IReadOnlyList<HomePartLevelDropDescriptor> HomePartLevelDropDescriptors => _homeSettings.HomePartLevelDropDescriptors;

    /// <summary>The piece of furniture with which the player learns to furnish his home.</summary>
    public string FirstTutorialHomeProductPurchaseId => _homeSettings.FirstTutorialHomeProductPurchaseId;

    /// <summary>The piece of furniture that the mission "Place_HomeProduct_Bed" lets the player place.</summary>
    public string FirstPurchaseTutorialHomeProductPurchaseId => _homeSettings.FirstPurchaseTutorialHomeProductPurchaseId;

    public int UpgradeHomeTutorialCount => _homeSettings.UpgradeHomeTutorialCount;
    public IReadOnlyList<HomeUpgradeVisualContainer> HomeUpgradeVisualContainers => _homeSettings.HomeUpgradeVisualContainers;

    /// <summary>The furniture that is cheap enough for chests at home.</summary>
    public List<string> GetHomePartsForDropInHomeAndShop() =>
        [.. _homeSettings.HomePartEconomyDescriptors.Where(part => part.Price < _homeSettings.MaxPriceForHomePartsForDropInHomeAndShop).Select(part => part.Id)];

    /// <summary>Whether the piece of furniture comes only from the chests of bosses.</summary>
    public bool IsHomePartForDrop(string id) => _homeSettings.HomePartLevelDropDescriptors.Exists(drop => drop.ObjectIds.Contains(id));

    public List<HomePartContentDescriptor> GetFirstHomePartsForShop()
    {
        var parts = new List<HomePartContentDescriptor>();
        foreach (var id in FirstHomePartsForShop)
        {
            if (GetHomePartContentDescriptor(id) is { } part)
                parts.Add(part);
            else
                Log.Error("Can't find home part with id " + id);
        }
        return parts;
    }

    public List<HomePartContentDescriptor> GetHomePartContentDescriptors(HomeScreenType screen) =>
        _homeSettings.HomePartContentDescriptors.FindAll(part => part.ScreenType == screen);

    public HomePartContentDescriptor? GetHomePartContentDescriptor(string id) => _homeSettings.HomePartContentDescriptors.Find(part => part.Id == id);
    public HomePartEconomyDescriptor? GetHomePartEconomyDescriptor(string id) => _homeSettings.HomePartEconomyDescriptors.Find(part => part.Id == id);
    public HomeShopPlaceDescriptor? GetHomeShopPlaceDescriptor(string id) => _homeSettings.HomeShopPlaces.Find(place => place.Id == id);

    /// <summary>The size of a room in the settings. At present the game does not use it, as the rooms of the home set their own sizes.</summary>
    public Vector3 GetRoomSize(HomeRoomType room, int homeLevel) =>
        GetHomeRoomDescriptor(room) is { } known && homeLevel > known.RequiredLevel ? _homeSettings.IncreasedRoomSize : _homeSettings.DefaultRoomSize;

    public bool IsRoomAwailable(HomeRoomType room, int homeLevel) => GetHomeRoomDescriptor(room) is { } known && homeLevel >= known.RequiredLevel;

    /// <summary>Whether the next level of the home opens the room.</summary>
    public bool IsRoomForPurchase(HomeRoomType room, int homeLevel) => GetHomeRoomDescriptor(room)?.RequiredLevel == homeLevel + 1;

    /// <summary>Coins for the next level of the home; -1 if there is none.</summary>
    public int GetHomeUpgradePrice(int currentLevel) =>
        currentLevel >= 0 && currentLevel < _homeSettings.HomeUpgradePrices.Count ? (int)(_homeSettings.HomeUpgradePrices[currentLevel] * GlobalSaleFactor) : -1;

    private HomeRoomDescriptor? GetHomeRoomDescriptor(HomeRoomType room) => _homeSettings.RoomDescriptors.Find(known => known.Type == room);

    /// <summary>What a pedestal of the shop can show.</summary>
    public sealed class HomeShopPlaceDescriptor
    {
        [field: Authored] public string Id { get; private set; } = "";
        [field: Authored] public List<InteriorObjectType> ObjectTypes { get; private set; } = [];
    }

    /// <summary>The furniture in the bosses' chests of one kind of island.</summary>
    public sealed class HomePartLevelDropDescriptor
    {
        [field: Authored] public IslandMapType IslandMapType { get; private set; }
        [field: Authored(Names = typeof(FurnitureNames))] public List<string> ObjectIds { get; private set; } = [];
    }

    private sealed class HomeRoomDescriptor
    {
        [field: Authored] public HomeRoomType Type { get; private set; }

        /// <summary>The level of the home that opens the room.</summary>
        [field: Authored] public int RequiredLevel { get; private set; }
    }

    private sealed class HomeSettings
    {
        [field: Authored] public bool UseHome { get; private set; } = true;
        [field: Authored(Names = typeof(FurnitureNames))] public string LockedRoomFloor { get; private set; } = "";
        [field: Authored(Names = typeof(FurnitureNames))] public string LockedRoomWalls { get; private set; } = "";
        [field: Authored(Names = typeof(FurnitureNames))] public string DefaultRoomFloor { get; private set; } = "";
        [field: Authored(Names = typeof(FurnitureNames))] public string DefaultRoomWalls { get; private set; } = "";
        [field: Authored] public Vector3 DefaultRoomSize { get; private set; } = new(6, 4, 6);
        [field: Authored] public Vector3 IncreasedRoomSize { get; private set; } = new(10, 4, 10);
        [field: Authored, JsonIgnore] public List<HomePartContentDescriptor> HomePartContentDescriptors { get; private set; } = [];
        [field: Authored] public List<HomePartEconomyDescriptor> HomePartEconomyDescriptors { get; private set; } = [];
        [field: Authored] public List<HomeRoomDescriptor> RoomDescriptors { get; private set; } = [];
        [field: Authored] public List<HomeShopPlaceDescriptor> HomeShopPlaces { get; private set; } = [];
        [field: Authored] public float HomeShopPresentationTime { get; private set; } = 14400;
        [field: Authored] public float HomeDesignCameraDistance { get; private set; } = 15;
        [field: Authored(Names = typeof(FurnitureNames))] public List<string> PrepurchasedHomeParts { get; private set; } = [];
        [field: Authored(Names = typeof(FurnitureNames))] public List<string> FirstHomePartsForShop { get; private set; } = [];

        /// <summary>Coins that each level of the home costs, from level 1 on.</summary>
        [field: Authored] public List<int> HomeUpgradePrices { get; private set; } = [];

        [field: Authored] public List<HomePartLevelDropDescriptor> HomePartLevelDropDescriptors { get; private set; } = [];
        [field: Authored] public int MaxPriceForHomePartsForDropInHomeAndShop { get; private set; } = 2499;
        [field: Authored(Names = typeof(FurnitureNames))] public string FirstTutorialHomeProductPurchaseId { get; private set; } = "Vintage_Carpet_Round";
        [field: Authored(Names = typeof(FurnitureNames))] public string FirstPurchaseTutorialHomeProductPurchaseId { get; private set; } = "Tropical_Bed_Brown";
        [field: Authored] public int UpgradeHomeTutorialCount { get; private set; } = 2;
        [field: Authored, JsonIgnore] public List<HomeUpgradeVisualContainer> HomeUpgradeVisualContainers { get; private set; } = [];
    }
}
