using Newtonsoft.Json;

namespace Tidemark.Game.Edition;

/// <summary>Prepares the game when it starts. Each shop that offers the game is a channel with switches of its own, which are set here.</summary>
public sealed partial class GameCtrl : SingletonBehaviour<GameCtrl>
{
    private const string ConfigFile = "mygameconfig.json";

    private Action? _handlerLoadeGameConfig;

    /// <summary>The settings of all channels; null until the file was read.</summary>
    public GameConfigs? gameConfig { get; private set; }

    /// <summary>Whether the channel's switches have been read from the settings.</summary>
    public static bool isFirstLoaded => Run.IsFirstLoaded;

    /// <summary>Whether the back button may close screens.</summary>
    public static bool ShowBackCloseView { get => Run.ShowBackCloseView; set => Run.ShowBackCloseView = value; }

    /// <summary>A flag that <see cref="GameTJ"/> clears when a level is entered. Nothing reads it.</summary>
    public static bool tyr_wepon { get => Run.TyrWepon; set => Run.TyrWepon = value; }

    /// <inheritdoc cref="tyr_wepon"/>
    public static bool revice { get => Run.Revice; set => Run.Revice = value; }

    private static Progress Run => World.Current.State<Progress>();

    /// <summary>Sets the switches of the channel, if that has not been done yet.</summary>
    /// <param name="onLoaded">Called when the switches are set. If two callers wait for the first load, only the later one is called.</param>
    public void LoadGame(Action? onLoaded)
    {
        ChanelSetting();
        if (isFirstLoaded)
        {
            onLoaded?.Invoke();
            return;
        }
        Run.OnFirstLoaded = onLoaded;
        LoadGameConfigs(OnFirstConfigs);
        _ = GameTest.IsVideoIconShow;
        if (dateUrls.Count > 0)
            GetDateTimeFromNet();
    }

    public void ChanelSetting()
    {
        var channel = Platform.GetChannel();
        Log.Info($"=Platform.GetChannel(){channel}");
        GameTest.isOppoChanel = channel is "oppo" or "oppo2" or "oppoml" or "oppomj";
        // "xioamiml" is no typing error here: the channel is really called that.
        GameTest.isXiaomiChanel = channel is "xiaomi" or "xiaomimj" or "xioamiml" or "xmyy";
    }

    /// <summary>Reads the settings of all channels. If the file cannot be read, the built-in values are used.</summary>
    public void LoadGameConfigs(Action? callback)
    {
        _handlerLoadeGameConfig = callback;
        LoadStreamingAsset(ConfigFile, OnLoadedGameConfig);
    }

    private static GameConfigs Parse(string text)
    {
        if (string.IsNullOrWhiteSpace(text))
        {
            Log.Info("get gameconfig fail");
            return new GameConfigs();
        }
        Log.Info($"get gameconfig text: {text}");
        try
        {
            return JsonConvert.DeserializeObject<GameConfigs>(text) ?? new GameConfigs();
        }
        catch (JsonException error)
        {
            Log.Error($"'{ConfigFile}' makes no sense; the built-in values hold.", error);
            return new GameConfigs();
        }
    }

    private void OnLoadedGameConfig(string text)
    {
        gameConfig = Parse(text);
        _handlerLoadeGameConfig?.Invoke();
    }

    private void OnFirstConfigs()
    {
        GameTest.CheckTestProjectId(Platform.GetPrjid());
        // These lines only turn switches on; what is on already stays on.
        var config = gameConfig!.GetConfigOfChannel();
        GameTest.isEnabled |= config.tool;
        GameTest.isSkipVideoAd |= config.skipAd;
        GameTest.isSkipPlaqueAd |= config.skipPlaqueAd;
        GameTest.skipBanner |= config.skipBanner;
        GameTest.skipLoadmsg |= config.skipLoadmsg;
        GameTest.MoreGame |= config.moregame;
        GameTest.OpenHutui |= config.oppoHutui;

        Run.IsFirstLoaded = true;
        var goOn = Run.OnFirstLoaded;
        Run.OnFirstLoaded = null;
        goOn?.Invoke();
    }

    private sealed class Progress
    {
        public bool IsFirstLoaded { get; set; }
        public Action? OnFirstLoaded { get; set; }
        public bool ShowBackCloseView { get; set; } = true;
        public bool TyrWepon { get; set; }
        public bool Revice { get; set; }

        /// <summary>The objects that were loaded from content, by path.</summary>
        public Dictionary<string, EngineObject?> Prefabs { get; } = [];
    }
}
