using Newtonsoft.Json;

namespace Tidemark.Game;

// From time to time a small gift comes up by itself.
public sealed partial class GameHudManager
{
    /// <summary>The preference that is set when the hero has arrived on his island.</summary>
    public const string islandGo = "islandGo";

    private const string KnownTypesKey = "myZhuDongType";

    /// <summary>Whether a small gift is on the screen.</summary>
    public static bool ShowingZhuDongScene { get => Gifts.IsShown; set => Gifts.IsShown = value; }

    /// <summary>Whether this run of the game has tried to advertise the publisher's other games.</summary>
    public static bool ShowHuTui { get => Gifts.HasShownHuTui; set => Gifts.HasShownHuTui = value; }

    /// <summary>False while the hero is in a dungeon.</summary>
    public bool curInMain { get; set; } = true;

    /// <summary>The resources that the player has met. A gift holds one of them.</summary>
    public List<ResourceType> myZhuDongType { get; private set; } = [];

    private static GiftState Gifts => World.Current.State<GiftState>();

    public void ChangeMain(bool main) => curInMain = main;
    public bool GetIsMain() => curInMain;
    public List<ResourceType> GetCurUnLockResource() => myZhuDongType;

    /// <summary>Remembers that the player has met the resource.</summary>
    public void AddZhudongData(ResourceType type)
    {
        if (myZhuDongType.Contains(type))
            return;
        myZhuDongType.Add(type);
        // The preferences are written to the disk later, or the game would stutter.
        World.Preferences.Set(KnownTypesKey, JsonConvert.SerializeObject(myZhuDongType.ConvertAll(known => (int)known)));
    }

    protected override void OnStarted()
    {
        myZhuDongType = [ResourceType.Money];
        if (World.Preferences.GetString(KnownTypesKey) is not { Length: > 0 } text)
            return;
        try
        {
            myZhuDongType = JsonConvert.DeserializeObject<List<int>>(text)?.ConvertAll(known => (ResourceType)known) ?? myZhuDongType;
        }
        catch (JsonException)
        {
            Log.Warning($"The preference '{KnownTypesKey}' is damaged; it begins anew.");
        }
    }

    private sealed class GiftState
    {
        public bool IsShown { get; set; }
        public bool HasShownHuTui { get; set; }
    }
}
