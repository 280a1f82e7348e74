namespace Tidemark.Game;

/// <summary>The last values of something, and their average. Values that are not written yet count as zero.</summary>
public abstract class HistoryCache<T>(int length)
{
    private int _next;

    public T[] History { get; } = new T[length];

    public void Append(T value)
    {
        History[_next] = value;
        _next = (_next + 1) % History.Length;
    }

    public void Clear()
    {
        Array.Clear(History);
        _next = 0;
    }

    public abstract T GetAverage();
}
