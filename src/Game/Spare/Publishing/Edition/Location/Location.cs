using Newtonsoft.Json;
using Tidemark.Game.Edition;

namespace Tidemark.Game.Rook;

/// <summary>Asks a map service on the web where the device is, if the settings name one.</summary>
public static class Location
{
    /// <summary>The last answer.</summary>
    public static LocationInfo? info { get => World.Current.State<Answer>().Info; private set => World.Current.State<Answer>().Info = value; }

    public static void GetLocationInfo()
    {
        var settings = GameSettings.Instance;
        if (settings.LocationAddress.Length > 0)
            GameCtrl.inst.LoadWebText($"{settings.LocationAddress.TrimEnd('/')}/location/ip?ak={Uri.EscapeDataString(settings.LocationKey)}&coor=bd09ll", Take);
    }

    private static void Take(string text)
    {
        Log.Info($"GetLocationInfo response: {text}");
        try
        {
            info = JsonConvert.DeserializeObject<LocationInfo>(text);
        }
        catch (JsonException error)
        {
            Log.Error("The answer of the map service makes no sense.", error);
        }
    }

    private sealed class Answer
    {
        public LocationInfo? Info { get; set; }
    }
}
