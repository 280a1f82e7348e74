namespace Tidemark.Game;

public sealed class FloatHistoryCache(int length) : HistoryCache<float>(length)
{
    public override float GetAverage() => History.Average();
}
