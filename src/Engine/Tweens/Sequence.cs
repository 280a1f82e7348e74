namespace Tidemark.Engine;

/// <summary>Runs tweens, pauses and callbacks one after another, or side by side.</summary>
public sealed class Sequence : Tween
{
    private readonly List<Part> _parts = [];
    private float _lastStart;
    private float _end;

    internal Sequence() => SetEase(Ease.Linear);

    protected internal override float Duration => _end;

    /// <summary>Runs the tween after everything that the sequence has so far.</summary>
    public Sequence Append(Tween tween)
    {
        _lastStart = _end;
        return Join(tween);
    }

    /// <summary>Starts the tween together with whatever was added last.</summary>
    public Sequence Join(Tween tween)
    {
        tween.IsPart = true;
        _parts.Add(new Part(_lastStart, tween, null));
        _end = MathF.Max(_end, _lastStart + tween.Length);
        return this;
    }

    public Sequence AppendInterval(float seconds)
    {
        _lastStart = _end;
        _end += seconds;
        return this;
    }

    public Sequence AppendCallback(Action callback)
    {
        _lastStart = _end;
        _parts.Add(new Part(_end, null, callback));
        return this;
    }

    protected internal override void ReadStart() { }

    protected internal override void Show(float position)
    {
        // By index: a callback may add parts to the running sequence.
        for (var i = 0; i < _parts.Count && IsRunning; i++)
        {
            var part = _parts[i];
            if (position < part.At - 1e-5f && !part.HasBegun)
                continue;
            if (part.Tween is { } tween)
            {
                if (tween.IsRunning)
                    tween.MoveTo(MathF.Max(position - part.At, 0));
            }
            else if (!part.HasBegun)
            {
                part.HasBegun = true;
                part.Callback!();
            }
            part.HasBegun = true;
        }
    }

    protected internal override void Rewind()
    {
        // Backwards: if several tweens change the same value, the start value of the first tween must win.
        for (var i = _parts.Count - 1; i >= 0; i--)
        {
            _parts[i].HasBegun = false;
            _parts[i].Tween?.Restart();
        }
    }

    private sealed class Part(float at, Tween? tween, Action? callback)
    {
        public float At { get; } = at;
        public Tween? Tween { get; } = tween;
        public Action? Callback { get; } = callback;
        public bool HasBegun { get; set; }
    }
}
