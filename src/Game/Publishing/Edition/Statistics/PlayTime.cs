using System.Globalization;

namespace Tidemark.Game.Edition;

/// <summary>Counts how long the game or a place was played, in steps of a few seconds.</summary>
internal sealed class PlayTime
{
    private const float gapTime = 5;                    // seconds of play from one count to the next
    private const string timeStr = "time";

    private int times;

    public void Report() => MyGameTj.self_Time(timeStr, (gapTime * times).ToString(CultureInfo.InvariantCulture));

    public IEnumerator<Wait> Count()
    {
        while (true)
        {
            times++;
            yield return Wait.Seconds(gapTime);
        }
    }
}
