namespace Tidemark.Engine;

/// <summary>A tween of a single value.</summary>
internal sealed class ValueTween<T>(Func<T> get, Action<T> set, Func<T, T, float, T> mix, T end, float seconds) : Tween
{
    private T _start = default!;

    protected internal override float Duration => seconds;

    protected internal override void ReadStart() => _start = get();
    protected internal override void Show(float position) => set(seconds > 0 ? mix(_start, end, position / seconds) : end);
    protected internal override void Rewind() => set(_start);
}
