using System.Globalization;
using Newtonsoft.Json;

namespace Tidemark.Game.Cloud;

/// <summary>Where the game server is and how the game introduces itself, by a file beside the saves. Without one there are no cloud saves.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GameServerSettings
{
    public const string FileName = "game-server.json";

    /// <summary>Such as "https://play.example.org", also with a port.</summary>
    [JsonProperty("address")] public string Address { get; set; } = "";

    [JsonProperty("key")] public string Key { get; set; } = "";

    public bool IsSet => Address.Length > 0;

    /// <summary>The address without its port, and the port.</summary>
    public (string Url, int Port) Endpoint
    {
        get
        {
            var url = Address.TrimEnd('/');
            var colon = url.LastIndexOf(':');
            return int.TryParse(url.AsSpan(colon + 1), NumberStyles.None, CultureInfo.InvariantCulture, out var port) ? (url[..colon], port) : (url, NakamaServiceConfig.DefaultPort);
        }
    }

    public static GameServerSettings Current => World.Current.State<Holder>().Settings ??= Read();

    private static GameServerSettings Read()
    {
        try
        {
            if (World.Current.Files.Read(FileName) is { } content)
                return new StandardJsonSerializer().Deserialize<GameServerSettings>(new MemoryStream(content)) ?? new();
        }
        catch (Exception error)
        {
            // The message may quote the key.
            Log.Error($"'{FileName}' cannot be read ({error.GetType().Name}), so there are no cloud saves.");
        }
        return new GameServerSettings();
    }

    private sealed class Holder
    {
        public GameServerSettings? Settings { get; set; }
    }
}
