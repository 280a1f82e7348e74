namespace Tidemark.Game.Edition;

// What stands on the screen beside the game: the banner, the advert strip above or below a panel, and the publisher's other games.
public static partial class AD
{
    public static bool isBannerShowing => Now.IsBannerShowing;
    public static bool isHutuiOpened => Now.IsHutuiOpened;
    public static bool isLoadMsgOpened => Now.IsLoadMsgOpened;

    /// <summary>Whether the advert strip is in its upper place. Means nothing while the strip is closed.</summary>
    public static bool isShowingH => Now.IsShowingH;

    public static void OpenBanner()
    {
        if (GameTest.skipBanner || isBannerShowing)
            return;
        Now.IsBannerShowing = true;
        Manager.OpenAd(AdNames.Banner, AdKind.Banner, null);
    }

    public static void CloseBanner()
    {
        if (!isBannerShowing)
            return;
        Now.IsBannerShowing = false;
        Manager.CloseAd(AdNames.Banner);
    }

    /// <summary>Advertises another game of the publisher, if the scene has a place for such an advert.</summary>
    public static void ShowHutui()
    {
        if (!GameTest.OpenHutui)
            return;
        Log.Info($"=========> AD ShowHutui {Now.HutuiDeepWillRestore}");
        if (Now.HutuiDeepWillRestore > 0)
            return;
        if (World.Current.Find<AdHutui>() is { } place)
            place.Open();
        else
            HideHutui(false);
    }

    /// <param name="willRestore">If true, <see cref="ShowHutui"/> does nothing until this is called with false.</param>
    public static void HideHutui(bool willRestore)
    {
        if (!GameTest.OpenHutui)
            return;
        Log.Info($"=========> AD HideHutui {willRestore}");
        Now.HutuiDeepWillRestore = willRestore ? Now.HutuiDeepWillRestore + 1 : 0;
        CloseHutui();
    }

    public static void CloseHutui()
    {
        if (!GameTest.OpenHutui)
            return;
        Now.IsHutuiOpened = false;
        Log.Info("=========> AD CloseHutui");
        Manager.CloseAd(AdNames.Hutui);
    }

    public static void OpenHutuiRect(Box place)
    {
        Now.IsHutuiOpened = true;
        Manager.OpenYsAdWhenReady(place, AdNames.Hutui);
    }

    /// <summary>Shows the advert strip in its lower place, if the scene has one.</summary>
    public static void ShowLoadMsgL()
    {
        if (!GameTest.skipLoadmsg && World.Current.Find<AdLoadMsgL>() is { } place)
            ShowLoadMsg(place, isHigh: false);
    }

    /// <summary>Shows the advert strip in its upper place, if the scene has one.</summary>
    public static void ShowLoadMsgH()
    {
        if (!GameTest.skipLoadmsg && World.Current.Find<AdLoadMsgH>() is { } place)
            ShowLoadMsg(place, isHigh: true);
    }

    public static void CloseLoadMsg()
    {
        if (GameTest.skipLoadmsg)
            return;
        Log.Info("=========> AD CloseLoadMsg");
        Manager.CloseAd(AdNames.LoadMsg);
        Now.IsLoadMsgOpened = false;
    }

    public static void OpenLoadMsgRect(Box place)
    {
        Log.Info("打开loadmsg====》");
        Manager.OpenYsAdWhenReady(place, AdNames.LoadMsg);
    }

    private static void ShowLoadMsg(AdPlace place, bool isHigh)
    {
        place.Open();
        Now.IsLoadMsgOpened = true;
        Now.IsShowingH = isHigh;
    }

    private sealed partial class State
    {
        public bool IsBannerShowing { get; set; }
        public bool IsHutuiOpened { get; set; }
        public int HutuiDeepWillRestore { get; set; }
        public bool IsLoadMsgOpened { get; set; }
        public bool IsShowingH { get; set; }
    }
}
