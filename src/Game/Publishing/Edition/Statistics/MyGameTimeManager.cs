using System.Globalization;

namespace Tidemark.Game.Edition;

/// <summary>Counts how long the game has run, and reports it whenever the player may not come back.</summary>
public sealed class MyGameTimeManager : Singleton<MyGameTimeManager>
{
    private const float gapTime = 5;                    // seconds of the game for each tick
    private const string timeStr = "time";

    private int times;

    public void OnSelfTime() => MyGameTj.self_Time(timeStr, (gapTime * times).ToString(CultureInfo.InvariantCulture));

    protected override void OnStarted() => StartRoutine(Count());

    protected override void OnApplicationPause(bool paused)
    {
        if (paused)
            OnSelfTime();
    }

    private IEnumerator<Wait> Count()
    {
        while (true)
        {
            times++;
            yield return Wait.Seconds(gapTime);
        }
    }
}
