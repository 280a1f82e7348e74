using Newtonsoft.Json;

namespace Tidemark.Game.Cloud;

/// <summary>The address and key of the game server, from a file beside the saves. Without this file there are no cloud saves.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GameServerSettings
{
    public const string FileName = "game-server.json";

    /// <summary>The address, such as "https://play.example.org", with or without a port.</summary>
    [JsonProperty("address")] public string? Address { get; set; }

    [JsonProperty("key")] public string? Key { get; set; }

    /// <summary>Whether the address can be that of a server.</summary>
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
            // Only the type of the error is logged, as its message may quote the key.
            Log.Error($"'{FileName}' cannot be read ({error.GetType().Name}), so there are no cloud saves.");
        }
        return new GameServerSettings();
    }

    private sealed class Holder
    {
        public GameServerSettings? Settings { get; set; }
    }
}
