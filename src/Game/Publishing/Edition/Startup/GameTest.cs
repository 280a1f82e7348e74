namespace Tidemark.Game.Edition;

/// <summary>The switches of this run: test mode, skipped adverts and what the channel sets.</summary>
public static class GameTest
{
    private const float PauseBetweenRequests = 3;       // seconds
    private static readonly string[] TestProjects = ["480926", "480927", "480928", "480964"];

    /// <summary>Whether the test mode is on, with the developers' console and switches.</summary>
    public static bool isEnabled { get => Now.IsEnabled; set => Now.IsEnabled = value; }

    /// <summary>Whether rewarded videos count as watched without being shown.</summary>
    public static bool isSkipVideoAd { get => Now.IsSkipVideoAd; set => Now.IsSkipVideoAd = value; }

    /// <summary>Whether adverts that interrupt the game count as shown.</summary>
    public static bool isSkipPlaqueAd { get => Now.IsSkipPlaqueAd; set => Now.IsSkipPlaqueAd = value; }

    public static bool skipBanner { get => Now.SkipBanner; set => Now.SkipBanner = value; }
    public static bool skipLoadmsg { get => Now.SkipLoadmsg; set => Now.SkipLoadmsg = value; }
    public static bool isOppoChanel { get => Now.IsOppoChanel; set => Now.IsOppoChanel = value; }
    public static bool isXiaomiChanel { get => Now.IsXiaomiChanel; set => Now.IsXiaomiChanel = value; }

    /// <summary>Whether other games of the publisher may be shown.</summary>
    public static bool OpenHutui { get => Now.OpenHutui; set => Now.OpenHutui = value; }

    public static bool MoreGame { get => Now.MoreGame; set => Now.MoreGame = value; }

    /// <summary>Whether <see cref="AD.haveNoAD"/> heeds <see cref="debugNoAd"/> in test mode.</summary>
    public static bool useAdDebug { get => Now.UseAdDebug; set => Now.UseAdDebug = value; }

    public static bool debugAdReady { get => Now.DebugAdReady; set => Now.DebugAdReady = value; }
    public static bool debugNoAd { get => Now.DebugNoAd; set => Now.DebugNoAd = value; }

    /// <summary>Whether a skipped video says that the player may watch another one.</summary>
    public static bool debugPlayAgain { get => Now.DebugPlayAgain; set => Now.DebugPlayAgain = value; }

    /// <summary>The name of the publisher's switch that decides <see cref="IsVideoIconShow"/>.</summary>
    public static string vlogo { get => Now.Vlogo; set => Now.Vlogo = value; }

    /// <summary>How many times the game asks again for the switch <see cref="vlogo"/> if it gets no answer.</summary>
    public static int RequestTimes { get => Now.RequestTimes; set => Now.RequestTimes = value; }

    public static int CurRequsetTimes => Now.CurRequsetTimes;
    public static bool GetSucc => Now.GetSucc;
    public static bool OppoVideoIconShow => Now.OppoVideoIconShow;

    /// <summary>Whether buttons may show the sign of a video; yes until the remote switch answers "0".</summary>
    public static bool IsVideoIconShow
    {
        get
        {
            if (!GetSucc)
            {
                RequestVideoIconShow();
                Log.Info($"Signs of videos: {(OppoVideoIconShow ? "shown" : "hidden")}");
            }
            return OppoVideoIconShow;
        }
    }

    private static Switches Now => World.Current.State<Switches>();

    /// <summary>The publisher's test projects always run in test mode.</summary>
    public static void CheckTestProjectId(string id)
    {
        if (TestProjects.Contains(id))
            isEnabled = true;
        Log.Info($"Project '{id}', test mode {(isEnabled ? "on" : "off")}");
    }

    public static void MySetActive(SceneObject? place, bool visible)
    {
        if (!place.IsAlive())
            Log.Error("====空空空");
        else if (place.IsActiveInHierarchy != visible)
            place.SetActive(visible);
    }

    /// <summary>Deletes the player's save, preferences and event log, then ends the game. His ID for cloud saves stays.</summary>
    public static void ResetGameData()
    {
        // This also stops the saving, or the game would write its save once more when it ends.
        LoomGameSaveData.DeleteAndCloseApplication();
        World.Current.Files.Delete(GameEventLog.FileName);
        World.Current.Preferences.DeleteAll();
        World.Current.Preferences.Flush();
        Platform.ApplicationExit();
    }

    private static void RequestVideoIconShow()
    {
        Now.GetSucc = true;
        Now.CurRequsetTimes++;
        var answer = Tessel.Current.Core.GetCustomSwitch(vlogo);
        if (answer is "0" or "1")
            Now.OppoVideoIconShow = answer == "1";
        else if (RequestTimes >= CurRequsetTimes)
            Task.Start(AskAgain());
    }

    private static IEnumerator<Wait> AskAgain()
    {
        yield return Wait.Seconds(PauseBetweenRequests);
        RequestVideoIconShow();
    }

    private sealed class Switches
    {
        public bool IsEnabled { get; set; }
        public bool IsSkipVideoAd { get; set; }
        public bool IsSkipPlaqueAd { get; set; }
        public bool SkipBanner { get; set; }
        public bool SkipLoadmsg { get; set; }
        public bool IsOppoChanel { get; set; }
        public bool IsXiaomiChanel { get; set; }
        public bool OpenHutui { get; set; } = true;
        public bool MoreGame { get; set; }
        public bool UseAdDebug { get; set; }
        public bool DebugAdReady { get; set; }
        public bool DebugNoAd { get; set; }
        public bool DebugPlayAgain { get; set; }
        public string Vlogo { get; set; } = "vlogo";
        public int RequestTimes { get; set; } = 5;
        public int CurRequsetTimes { get; set; }
        public bool GetSucc { get; set; }
        public bool OppoVideoIconShow { get; set; } = true;
    }
}
