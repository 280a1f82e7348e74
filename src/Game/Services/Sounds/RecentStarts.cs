namespace Tidemark.Game;

/// <summary>When the last sounds of one name began, so that not too many of them sound at once.</summary>
internal sealed class RecentStarts(int most)
{
    private readonly double[] _times = new double[most];
    private int _count;
    private int _oldest;

    /// <summary>Whether another one may begin now; it is refused while the oldest still sounds.</summary>
    /// <param name="now">Seconds.</param>
    /// <param name="length">Seconds of one sound.</param>
    public bool TryAdd(double now, float length)
    {
        if (_count < _times.Length)
        {
            _times[_count++] = now;
            return true;
        }
        if (now - _times[_oldest] < length)
            return false;
        _times[_oldest] = now;
        _oldest = (_oldest + 1) % _times.Length;
        return true;
    }
}
