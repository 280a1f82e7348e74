namespace Tidemark.Game.Edition;

/// <summary>Shows adverts, by their names. The result of a video comes on a later tick, and not during the call.</summary>
public static partial class AD
{
    /// <summary>Whether a tester has turned adverts off. Nothing in the game reads it.</summary>
    public static bool haveNoAD
    {
        get => GameTest.isEnabled && GameTest.useAdDebug && GameTest.debugNoAd || Now.NoAd;
        set => Now.NoAd = value;
    }

    private static State Now => World.Current.State<State>();

    private static IAdManager Manager
    {
        get
        {
            var (state, manager) = (Now, Tessel.Current.Ads);
            if (state.Heard != manager)
            {
                manager.Clicked += OnClicked;
                state.Heard = manager;
            }
            return manager;
        }
    }

    public static void CloseAD(string adName)
    {
        if (adName != "")
            Manager.CloseAd(adName);
    }

    public static void RegisterAdClicked(string adName, Action? action)
    {
        if (adName == "" || action is null)
            return;
        _ = Manager;
        if (!Now.AdClicked.TryGetValue(adName, out var actions))
            Now.AdClicked.Add(adName, actions = []);
        if (!actions.Contains(action))
            actions.Add(action);
    }

    public static void UnRegisterAdClicked(string adName, Action action) => Now.AdClicked.GetValueOrDefault(adName)?.Remove(action);

    private static void OnClicked(string adName)
    {
        foreach (var action in Now.AdClicked.GetValueOrDefault(adName)?.ToArray() ?? [])
            action();
    }

    private sealed partial class State
    {
        public IAdManager? Heard { get; set; }
        public bool NoAd { get; set; }
        public Dictionary<string, List<Action>> AdClicked { get; } = [];
    }
}
