using Newtonsoft.Json;

namespace Tidemark.Game.Edition;

/// <summary>The content of "mygameconfig.json": what differs from channel to channel.</summary>
public sealed class GameConfigs
{
    private const string DefaultChannel = "def";

    private ChannelConfig[] _configs = [];
    private Dictionary<string, ChannelConfig>? _dictConfigs;

    /// <summary>The settings of this channel; the built-in ones while the file has not been read.</summary>
    [JsonIgnore]
    public static ChannelConfig channelConfig => GameCtrl.inst.gameConfig?.GetConfigOfChannel() ?? Run.BuiltIn;

    public ChannelConfig[] configs
    {
        get => _configs;
        set => _configs = value ?? [];
    }

    /// <summary>The entries by channel. If a channel has two, the later one counts.</summary>
    [JsonIgnore]
    public IReadOnlyDictionary<string, ChannelConfig> dictConfigs => _dictConfigs ??= Sort();

    /// <summary>The entry for channels without one of their own.</summary>
    [JsonIgnore]
    public ChannelConfig defaultChannelConfig => dictConfigs.GetValueOrDefault(DefaultChannel) ?? Run.BuiltIn;

    private static Choice Run => World.Current.State<Choice>();

    /// <summary>The entry of this channel. It is looked up once and holds for the whole run.</summary>
    public ChannelConfig GetConfigOfChannel()
    {
        if (Run.Chosen is { } known)
            return known;
        var chosen = dictConfigs.GetValueOrDefault(Platform.GetChannel()) ?? defaultChannelConfig;
        Log.Info($"Channel '{Platform.GetChannel()}': {JsonConvert.SerializeObject(chosen)}");
        return Run.Chosen = chosen;
    }

    private Dictionary<string, ChannelConfig> Sort()
    {
        var sorted = new Dictionary<string, ChannelConfig>();
        foreach (var config in configs)
        {
            if (!string.IsNullOrWhiteSpace(config?.channel))
                sorted[config.channel] = config;
        }
        return sorted;
    }

    private sealed class Choice
    {
        public ChannelConfig BuiltIn { get; } = new();
        public ChannelConfig? Chosen { get; set; }
    }
}
