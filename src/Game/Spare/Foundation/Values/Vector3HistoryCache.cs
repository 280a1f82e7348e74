using System.Numerics;

namespace Tidemark.Game;

public sealed class Vector3HistoryCache(int length) : HistoryCache<Vector3>(length)
{
    public override Vector3 GetAverage() => History.Average();
}
