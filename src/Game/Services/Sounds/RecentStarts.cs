namespace Tidemark.Game;

/// <summary>Remembers when a sound was last started, so that it is not heard too many times at once.</summary>
internal sealed class RecentStarts(int most)
{
    private readonly double[] _times = new double[most];
    private int _count;
    private int _oldest;

    /// <summary>False while the sound already plays too many times at once.</summary>
    /// <param name="now">The present time in seconds.</param>
    /// <param name="length">How long the sound lasts, in seconds.</param>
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
