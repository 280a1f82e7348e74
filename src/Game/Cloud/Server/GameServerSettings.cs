using Newtonsoft.Json;

namespace Tidemark.Game.Cloud;

/// <summary>Where the game server is and how the game introduces itself, by a file beside the saves. Without one there are no cloud saves.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GameServerSettings
{
    public const string FileName = "game-server.json";

    /// <summary>Such as "https://play.example.org", also with a port.</summary>
    [JsonProperty("address")] public string? Address { get; set; }

    [JsonProperty("key")] public string? Key { get; set; }

    /// <summary>Whether a server can be there.</summary>
    public bool IsSet => NakamaServiceUtils.ParseServerAddress(Address, NakamaServiceConfig.DefaultPort) is not null;

    public static GameServerSettings Current => World.Current.State<Holder>().Settings ??= Read();

    private static GameServerSettings Read()
    {
        try
        {
            if (World.Current.Files.Read(FileName) is not { } content)
                return new GameServerSettings();
            var settings = new StandardJsonSerializer().Deserialize<GameServerSettings>(new MemoryStream(content)) ?? new();
            if (!settings.IsSet && !string.IsNullOrWhiteSpace(settings.Address))
                Log.Error($"The address in '{FileName}' is invalid, so there are no cloud saves. It looks like 'https://play.example.org:{NakamaServiceConfig.DefaultPort}', and nothing follows the port.");
            return settings;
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
