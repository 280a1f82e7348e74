using System.Numerics;

namespace Tidemark.Game;

public sealed class Vector2HistoryCache(int length) : HistoryCache<Vector2>(length)
{
    public override Vector2 GetAverage() => History.Average();
}
