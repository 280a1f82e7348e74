using System.Globalization;

namespace Tidemark.Game.Edition;

/// <summary>Measures how long the player has played, in steps of a few seconds.</summary>
internal sealed class PlayTime
{
    private const float gapTime = 5;                    // seconds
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
