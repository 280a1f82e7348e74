using Newtonsoft.Json;

namespace Tidemark.Game.Edition;

/// <summary>Counts the videos that were watched for gifts outside the store.</summary>
public sealed partial class MyGameDataManager : SingletonBehaviour<MyGameDataManager>
{
    private const string Key = "watchAdCopy";
    private const int Week = 604_800;                   // seconds

    private bool _init;

    public List<WatchVideo> mylocalData { get; private set; } = [];

    public void InitDta()
    {
        _init = true;
        try
        {
            mylocalData = JsonConvert.DeserializeObject<List<WatchVideo>>(World.Preferences.GetString(Key)) ?? [];
        }
        catch (JsonException error)
        {
            Log.Error("The videos that were watched for gifts make no sense; the list begins anew.", error);
            mylocalData = [];
        }
    }

    /// <summary>Reads the stored list of gifts once.</summary>
    public void InitGameData()
    {
        if (!_init)
            InitDta();
    }

    /// <summary>How many videos were watched for a gift. An expired gift begins anew.</summary>
    public WatchVideo? GetGiftData(string name)
    {
        var found = Find(name);
        if (found is null)
            Log.Error($"===尚未找到======{name}");
        else if (found is { geted: true, useDay: not 0 } && GetTimePass(found.getTime, found.useDay))
            Reset(found);
        return found;
    }

    public bool GiftUnlocked(string name) => Find(name) is { geted: true };
    public bool VipUnlocked() => GiftUnlocked("vip");

    /// <summary>Counts a video that was watched for the gift.</summary>
    /// <returns>Whether the gift was earned just now.</returns>
    public bool SetMonsterData(string name)
    {
        if (Find(name) is not { } gift)
            return false;
        gift.watchedTimes++;
        GameTj(name, gift.watchedTimes);
        var isEarned = gift.watchedTimes == gift.targetTimes;
        if (isEarned)
            (gift.geted, gift.getTime) = (true, ConvertDateTimeInt(GameCtrl.GetTimeNow));
        Keep();
        return isEarned;
    }

    public void ResetDiamondGift(string name)
    {
        if (mylocalData.Find(gift => gift.name == name) is { } found)
            Reset(found);
    }

    /// <summary>Whether more than a week has passed. The number of days is ignored.</summary>
    public static bool GetTimePass(int time, int day) => ConvertDateTimeInt(GameCtrl.GetTimeNow) - time > Week;

    /// <inheritdoc cref="IapService.ConvertDateTimeInt"/>
    public static int ConvertDateTimeInt(DateTime time) => IapService.ConvertDateTimeInt(time);

    private WatchVideo? Find(string name)
    {
        InitGameData();
        return mylocalData.Find(gift => gift.name == name);
    }

    private void Reset(WatchVideo gift)
    {
        (gift.geted, gift.watchedTimes) = (false, 0);
        Keep();
    }

    private void Keep()
    {
        World.Preferences.Set(Key, JsonConvert.SerializeObject(mylocalData));
        World.Preferences.Flush();
    }

    /// <summary>How many videos were watched for a gift. Its properties are named as in the stored list.</summary>
    public sealed class WatchVideo
    {
        public string name { get; set; } = "";
        public int watchedTimes { get; set; }
        public int targetTimes { get; set; }
        public int getTime { get; set; }
        public int useDay { get; set; }
        public bool geted { get; set; }
    }
}
