namespace Tidemark.Engine;

/// <summary>A change over time, such as a movement or a fade.</summary>
public abstract class Tween
{
    private object? _id;
    private EngineObject? _target;
    private Action? _started;
    private Action? _updated;
    private Action? _completed;
    private float _time;
    private int _round;
    private bool _hasBegun;
    private bool _isEnding;

    /// <summary>Whether the tween has had its first step. It gets this step even while the game is paused, so that a tween of 0 seconds can end.</summary>
    internal bool HasStepped { get; private set; }
    internal bool IsUnscaled { get; private set; }

    /// <summary>Whether the tween is moved by a sequence.</summary>
    internal bool IsPart { get; set; }

    public bool IsRunning { get; private set; } = true;

    /// <summary>Lets a routine wait: <c>yield return tween.Ended;</c></summary>
    public Wait Ended => Wait.Until(() => !IsRunning);

    /// <summary>Seconds of one loop, without the delay.</summary>
    protected internal abstract float Duration { get; }

    /// <summary>Seconds of the delay and of all loops; an endless tween counts as one loop.</summary>
    internal float Length => _delay + Duration * Math.Max(_loops, 1);

    private float _delay;
    private int _loops = 1;
    private Ease _ease = Ease.OutQuad;

    /// <summary>The id by which <see cref="TweenSystem.Kill"/> can end the tween.</summary>
    public Tween SetId(object id)
    {
        _id = id;
        return this;
    }

    /// <summary>When the target is destroyed, the tween ends without callbacks.</summary>
    public Tween SetTarget(EngineObject target)
    {
        _target = target;
        return this;
    }

    public Tween SetEase(Ease ease)
    {
        _ease = ease;
        return this;
    }

    public Tween SetDelay(float seconds)
    {
        _delay = seconds;
        return this;
    }

    /// <summary>Lets the tween go on while the game is paused. Inside a sequence the sequence decides.</summary>
    public Tween SetUnscaled(bool isUnscaled = true)
    {
        IsUnscaled = isUnscaled;
        return this;
    }

    /// <param name="count">How often the tween runs; -1 for endless.</param>
    public Tween SetLoops(int count)
    {
        _loops = count;
        return this;
    }

    public Tween OnStarted(Action callback)
    {
        _started += callback;
        return this;
    }

    public Tween OnUpdated(Action callback)
    {
        _updated += callback;
        return this;
    }

    public Tween OnCompleted(Action callback)
    {
        _completed += callback;
        return this;
    }

    /// <summary>Ends the tween where it is, without callbacks. With <paramref name="complete"/> it jumps to its end, and callbacks run.</summary>
    public void Kill(bool complete = false)
    {
        // A callback that runs on the way to the end may ask for the end again.
        if (!IsRunning || (complete && _isEnding))
            return;
        if (complete)
        {
            _isEnding = true;
            // An endless tween ends with its present loop.
            if (_loops < 0)
                _loops = _round + 1;
            MoveTo(Length);
        }
        IsRunning = false;
    }

    internal bool Answers(object idOrTarget) => ReferenceEquals(_target, idOrTarget) || (_id is not null && _id.Equals(idOrTarget));

    internal void Advance(float seconds)
    {
        HasStepped = true;
        MoveTo(_time + seconds);
    }

    /// <summary>Goes to a moment, in seconds since the delay began.</summary>
    internal void MoveTo(float time)
    {
        if (_target is { IsDestroyed: true })
        {
            IsRunning = false;
            return;
        }
        _time = time;
        var position = time - _delay;
        if (position < 0 && !_hasBegun)
            return;
        if (!_hasBegun)
        {
            _hasBegun = true;
            ReadStart();
            _started?.Invoke();
        }
        var isLast = _loops > 0 && position >= Duration * _loops - 1e-5f;
        var round = isLast ? _loops - 1 : Duration > 0 ? (int)MathF.Floor(MathF.Max(position, 0) / Duration) : 0;
        for (; _round < round && IsRunning; _round++)
        {
            Show(Duration);
            Rewind();
        }
        if (!IsRunning)
            return;
        var share = isLast || Duration <= 0 ? 1 : Math.Clamp(position / Duration - round, 0, 1);
        Show(_ease.At(share) * Duration);
        _updated?.Invoke();
        // A callback may have ended the tween.
        if (!isLast || !IsRunning)
            return;
        IsRunning = false;
        _completed?.Invoke();
    }

    /// <summary>Starts again for the next loop of the sequence around the tween. The start values are not read again.</summary>
    internal void Restart()
    {
        if (_hasBegun)
            Rewind();
        _time = 0;
        _round = 0;
        IsRunning = true;
    }

    /// <summary>Remembers the values from which the tween starts. Called once, when it first moves.</summary>
    protected internal abstract void ReadStart();

    /// <summary>Sets the values that belong to this moment of the loop.</summary>
    /// <param name="position">Seconds since the loop began, changed by the ease. They may be below 0 or above <see cref="Duration"/>.</param>
    protected internal abstract void Show(float position);

    /// <summary>Puts the start values back for another loop.</summary>
    protected internal abstract void Rewind();
}
