using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Moves values over time: positions, sizes, colours, or anything with a getter and a setter.</summary>
public sealed class TweenSystem(World world)
{
    private readonly List<Tween> _tweens = [];

    public Tween To(Func<float> get, Action<float> set, float end, float seconds) => Start(new ValueTween<float>(get, set, float.Lerp, end, seconds));

    public Tween To(Func<int> get, Action<int> set, int end, float seconds) =>
        Start(new ValueTween<int>(get, set, static (from, to, t) => (int)Math.Round(from + ((double)to - from) * t), end, seconds));

    public Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float seconds) => Start(new ValueTween<Vector2>(get, set, Vector2.Lerp, end, seconds));
    public Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float seconds) => Start(new ValueTween<Vector3>(get, set, Vector3.Lerp, end, seconds));

    public Tween To(Func<Color> get, Action<Color> set, Color end, float seconds) =>
        Start(new ValueTween<Color>(get, set, static (from, to, t) => Color.FromVector(Vector4.Lerp(from.ToVector(), to.ToVector(), t)), end, seconds));

    public Sequence Sequence()
    {
        var sequence = new Sequence();
        Start(sequence);
        return sequence;
    }

    /// <summary>Ends every tween with this id or target, except inside sequences, and returns their number.</summary>
    public int Kill(object idOrTarget, bool complete = false)
    {
        var killed = 0;
        for (int i = 0, end = _tweens.Count; i < end; i++)
        {
            var tween = _tweens[i];
            if (!tween.IsRunning || tween.IsPart || !tween.Answers(idOrTarget))
                continue;
            tween.Kill(complete);
            killed++;
        }
        return killed;
    }

    /// <summary>Makes room in advance, so that the list need not grow during play.</summary>
    public void Reserve(int tweens, int sequences) => _tweens.EnsureCapacity(tweens + sequences);

    internal Tween Start(Tween tween)
    {
        _tweens.Add(tween);
        return tween;
    }

    internal void Advance()
    {
        var (scaled, unscaled) = (world.Clock.DeltaTime, world.Clock.UnscaledDeltaTime);
        var hasEnded = false;
        for (int i = 0, end = _tweens.Count; i < end; i++)
        {
            var tween = _tweens[i];
            var seconds = tween.IsUnscaled ? unscaled : scaled;
            if (tween is { IsRunning: true, IsPart: false } && (seconds > 0 || !tween.HasStepped))
                Advance(tween, seconds);
            hasEnded |= !tween.IsRunning || tween.IsPart;
        }
        if (hasEnded)
            _tweens.RemoveAll(static tween => !tween.IsRunning || tween.IsPart);
    }

    private void Advance(Tween tween, float seconds)
    {
        try
        {
            tween.Advance(seconds);
        }
        catch (Exception error)
        {
            // A tween that has failed is ended, or it would fail again in every tick.
            tween.Kill();
            world.Report(error, null);
        }
    }
}
