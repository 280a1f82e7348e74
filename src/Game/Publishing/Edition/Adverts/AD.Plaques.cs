namespace Tidemark.Game.Edition;

// Adverts that interrupt the game.
public static partial class AD
{
    /// <summary>Shows an advert. While another advert or a video runs, and shortly after a video, it does nothing and calls nobody back.</summary>
    /// <param name="onPlayed">Called when the advert was shown. Gets whether the player may see another one.</param>
    /// <param name="onCompleted">Called last.</param>
    public static void OpenPlaque(string adName, Action<bool>? onPlayed = null, Action? onFailed = null, Action? onNotReady = null, Action? onCompleted = null)
    {
        if (GetRefusal() is { } refusal)
        {
            Log.Info(refusal);
            return;
        }
        Log.Info($"=========> OpenPlaque adName:{adName} {GameTest.isSkipPlaqueAd}");
        if (adName != "" && !GameTest.isSkipPlaqueAd)
        {
            Now.ShowingPlaque = true;
            Manager.OpenAd(adName, AdKind.Plaque, Finish);
        }
        else
        {
            Finish(adName != "" ? AdResult.Success : AdResult.Failed, null);
        }

        void Finish(AdResult result, AdResultParameters? parameters)
        {
            Log.Info($"=========> AD Plaque [{adName}] open result = {result}");
            try
            {
                if (result == AdResult.Success)
                    onPlayed?.Invoke(parameters?.GetIsPlayAgain() ?? false);
                else
                    (result == AdResult.Failed ? onFailed : onNotReady)?.Invoke();
                onCompleted?.Invoke();
            }
            finally
            {
                Now.ShowingPlaque = false;
            }
        }
    }

    public static void ClosePlaque(string adName)
    {
        if (adName == "")
            return;
        Log.Info($"=========> ClosePlaque adName:{adName}");
        Manager.CloseAd(adName);
    }

    private static string? GetRefusal() => Now switch
    {
        { ShowingPlaque: true } => "上一个插屏还没播放完成呢",
        { IsVideoAdCompleted: false } => "视频广告正在播放中",
        { WaitTenSecond: true } => "视频广告播放完10秒钟内",
        _ => null,
    };

    private sealed partial class State
    {
        public bool ShowingPlaque { get; set; }
    }
}
