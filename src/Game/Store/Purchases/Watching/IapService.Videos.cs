using Newtonsoft.Json;
using Tidemark.Game.Edition;

namespace Tidemark.Game;

// Counts the videos that the player watches for products.
public sealed partial class IapService
{
    private const string WatchKey = "watchAd";

    private List<WatchVideo> _videos = [];
    private string? _readVideos;                        // the list as it was last read or stored

    /// <summary>How many videos were watched for a product. An error is logged if the product is not sold for videos.</summary>
    public WatchVideo? GetGiftDataById(string id)
    {
        var found = FindGiftData(id);
        if (found is null)
            Log.Error($"获取奖励信息出错,Id为=>{id}");
        return found;
    }

    /// <summary>Like <see cref="GetGiftDataById"/>, but logs nothing, for callers that ask again and again.</summary>
    internal WatchVideo? FindGiftData(string id)
    {
        InitDta();
        foreach (var video in _videos)
        {
            if (video.GiftName.Equals(id, StringComparison.OrdinalIgnoreCase))
                return video;
        }
        return null;
    }

    /// <summary>The name of the video that is watched for a product, or empty.</summary>
    public string GetVideoNameById(string id) => GetGiftDataById(id)?.VideoName ?? "";

    /// <summary>Counts a video that the player has watched for a product.</summary>
    /// <returns>Whether he has now watched enough.</returns>
    public bool SetGiftDataById(string id)
    {
        if (GetGiftDataById(id) is not { } video)
            return false;
        if (video.IsOnItsWay)
            Reset(video);
        video.WatchedTimes++;
        if (video.WatchedTimes >= video.TargetTimes)
            (video.Geted, video.GetTime) = (true, ConvertDateTimeInt(GameCtrl.GetTimeNow));
        Keep();
        return video.Geted;
    }

    /// <summary>Sets the count of a product back to 0, once the player has got it.</summary>
    public void ResetGiftDataById(string id)
    {
        if (GetGiftDataById(id) is not { } video)
            return;
        Reset(video);
        Keep();
    }

    /// <summary>A local time as whole seconds since 1970.</summary>
    public static int ConvertDateTimeInt(DateTime time) =>
        (int)(long)(time - TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch, TimeZoneInfo.Local)).TotalSeconds;

    /// <summary>Reads the list again if something else has written it.</summary>
    public void InitDta()
    {
        var text = World.Current.Preferences.GetString(WatchKey);
        if (text == _readVideos)
            return;
        (_readVideos, _videos) = (text, []);
        try
        {
            _videos = JsonConvert.DeserializeObject<List<WatchVideo>>(text) ?? [];
            _videos.RemoveAll(static video => video?.GiftName is null);
        }
        catch (JsonException error)
        {
            Log.Error("The videos that were watched for products make no sense; the list begins anew.", error);
        }
    }

    /// <summary>Adds the products that are sold for videos now. A player who has begun to watch keeps the number of videos that he was told.</summary>
    internal void AddMissing(IEnumerable<WatchVideo> sold)
    {
        InitDta();
        var hasChanged = false;
        foreach (var product in sold)
        {
            if (_videos.Find(video => video.GiftName == product.GiftName) is not { } known)
                _videos.Add(product);
            else if (known.WatchedTimes == 0 && known.TargetTimes != product.TargetTimes)
                known.TargetTimes = product.TargetTimes;
            else
                continue;
            hasChanged = true;
        }
        if (hasChanged)
            Keep();
    }

    private static void Reset(WatchVideo video) => (video.WatchedTimes, video.Geted, video.GetTime, video.IsOnItsWay) = (0, false, 0, false);

    private void Keep()
    {
        _readVideos = JsonConvert.SerializeObject(_videos);
        World.Current.Preferences.Set(WatchKey, _readVideos);
        World.Current.Preferences.Flush();
    }
}
