namespace Tidemark.Engine;

/// <summary>Plays an effect. <see cref="Play"/> and <see cref="Stop"/> also reach the systems on child objects.</summary>
public sealed class ParticleSystem : Renderer
{
    [Authored(IsMain = true)] private ParticleEffect? _effect;
    [Authored] private bool _playsOnEnable = true;
    [Authored] private bool _isUnscaled;

    private readonly List<ParticleSystem> _family = new(4);         // has room from the start, so that little is allocated in the middle of the game
    private ParticleStream[] _streams = [];
    private ParticleEffect? _shown;
    private Color? _startColor;
    private float? _startSpeed;
    private bool _isListed;
    private bool _hasStarted;

    /// <summary>Called when the last particle of this system and of the systems on child objects is gone; not if the system was switched off before.</summary>
    public event Action? Stopped;

    public ParticleEffect? Effect { get => _effect; set => _effect = value; }

    /// <summary>Whether the system runs on while the game is paused.</summary>
    public bool IsUnscaled { get => _isUnscaled; set => _isUnscaled = value; }

    public int Count
    {
        get
        {
            var count = 0;
            foreach (var stream in _streams)
                count += stream.Count;
            return count;
        }
    }

    /// <summary>The <see cref="ParticleLayer.Duration"/> of the effect itself. Its child layers may have other durations.</summary>
    public float Duration => _effect?.Duration ?? 0;

    /// <summary>The longest life of a particle, in seconds. Child layers of the effect do not count.</summary>
    public float Lifetime => _effect?.Life.Max ?? 0;

    /// <summary>Replaces <see cref="ParticleLayer.Speed"/> in all layers of the effect.</summary>
    public float StartSpeed { get => _startSpeed ?? _effect?.Speed.Max ?? 0; set => _startSpeed = value; }

    /// <summary>Replaces <see cref="ParticleLayer.Color"/> in all layers of the effect.</summary>
    public Color StartColor { get => _startColor ?? (_effect is { Color: [var first, ..] } ? first : Color.White); set => _startColor = value; }

    /// <summary>Degrees by which the directions of new particles are turned about the z axis.</summary>
    public float EmissionTurn { get; set; }

    internal bool HasStartSpeed => _startSpeed is not null;
    internal bool HasStartColor => _startColor is not null;
    internal ReadOnlySpan<ParticleStream> Streams => _streams;

    /// <summary>Whether the system is drawn with the widgets of a canvas and measures in their units.</summary>
    internal bool IsOnCanvas { get; private set; }

    /// <summary>Seconds that have passed for the system in this tick.</summary>
    internal float Seconds => _isUnscaled ? World.Clock.UnscaledDeltaTime : World.Clock.DeltaTime;

    /// <summary>Whether this system or one on a child object still has something to do.</summary>
    internal bool IsBusy
    {
        get
        {
            if (IsWorking)
                return true;
            FindFamily();
            return _family.Exists(static system => system.IsWorking);
        }
    }

    private bool IsWorking
    {
        get
        {
            foreach (var stream in _streams)
            {
                if (stream.IsEmitting || stream.Count > 0)
                    return true;
            }
            return false;
        }
    }

    /// <summary>Plays the effect from its start. Particles that are there already go on.</summary>
    public void Play()
    {
        FindFamily();
        foreach (var system in _family)
            system.Begin();
    }

    /// <summary>Lets no more particles come; those that are there go on.</summary>
    public void Stop()
    {
        FindFamily();
        foreach (var system in _family)
            system.End();
    }

    /// <summary>Takes all particles away.</summary>
    public void Clear()
    {
        FindFamily();
        foreach (var system in _family)
            World.Particles.Clear(system);
    }

    /// <summary>Lets this many particles out at once. Child layers of the effect add none.</summary>
    public void Emit(int count)
    {
        Prepare();
        if (_streams.Length == 0 || !IsActiveAndEnabled)
            return;
        World.Particles.Bear(_streams[0], count);
        Join();
    }

    /// <summary>Called when the simulation is done with the system.</summary>
    internal void Rest()
    {
        _isListed = false;
        if (!_hasStarted)
            return;
        _hasStarted = false;
        try
        {
            Stopped?.Invoke();
        }
        catch (Exception error)
        {
            World.Report(error, this);
        }
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (_playsOnEnable)
            Begin();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        End();
        _hasStarted = false;
        World.Particles.Clear(this);
    }

    // Each particle has its own place in the world, so the shapes do not follow the object.
    protected internal override void PlaceShapes() { }

    private void FindFamily()
    {
        _family.Clear();
        SceneObject.GetComponentsInChildren(_family);
    }

    private void Begin()
    {
        Prepare();
        foreach (var stream in _streams)
            stream.Begin();
        Join();
    }

    private void End()
    {
        foreach (var stream in _streams)
            stream.End();
    }

    private void Join()
    {
        _hasStarted = true;
        if (_isListed)
            return;
        _isListed = true;
        World.Particles.Add(this);
    }

    /// <summary>Makes a stream for each layer if the effect is new. Particles of the last effect vanish.</summary>
    private void Prepare()
    {
        if (_shown == _effect)
            return;
        World.Particles.Clear(this);
        HideAll();
        _shown = _effect;
        _streams = _effect is null ? [] : [new ParticleStream(this, _effect), .. _effect.Children.Select(layer => new ParticleStream(this, layer))];
        IsOnCanvas = Canvas.Above(Transform) is { Mode: CanvasMode.Screen };
        if (IsOnCanvas)
            (GetComponent<ParticleSheet>() ?? SceneObject.AddComponent<ParticleSheet>()).System = this;
        else
            Array.ForEach(_streams, stream => Show(stream.Swarm));
    }
}
