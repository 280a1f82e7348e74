namespace Tidemark.Game.Edition;

// Whether videos can be watched just now.
public static partial class AD
{
    /// <param name="isForUI">If true and the video is ready, the handlers of <see cref="RegEventVideoReady"/> are called.</param>
    public static bool IsVideoReady(string adName, bool isForUI = false)
    {
        if (adName == "" || !GameTest.isSkipVideoAd && !Manager.IsAdReady(adName))
            return false;
        if (isForUI)
            Tell(Now.EventVideReady, adName, "eventVideReady EXCPTION : ");
        return true;
    }

    /// <summary>Calls all handlers, even if one of them fails.</summary>
    private static void Tell(List<Action<string>> handlers, string adName, string complaint)
    {
        if (handlers.Count == 0)
            return;
        foreach (var handler in handlers.ToArray())
        {
            try
            {
                handler(adName);
            }
            catch (Exception error)
            {
                Log.Error(complaint + error.Message, error);
            }
        }
    }

    private sealed partial class State
    {
        public List<Action<string>> EventVideReady { get; } = [];
        public List<Action<string>> EventVideoPlayed { get; } = [];
        public List<Action<string>> EventVideoFailed { get; } = [];
    }
}
