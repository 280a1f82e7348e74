namespace Tidemark.Engine;

/// <summary>Moves all particles. They stand in one array, linked by age, so that little is allocated while they come and go.</summary>
public sealed class ParticleSimulation(World world)
{
    /// <summary>When there are more particles, the oldest give way.</summary>
    public const int MostParticles = 4_000;

    private readonly List<ParticleSystem> _systems = [];

    // The effects have a random source of their own, so that the game's chances do not depend on them.
    private readonly RandomSource _random = new(1);
    private Particle[] _particles = new Particle[64];
    private int _oldest = -1, _youngest = -1;
    private int _free = -1;
    private int _used;

    public int Count { get; private set; }

    internal void Add(ParticleSystem system) => _systems.Add(system);

    internal void Bear(ParticleStream stream, int count)
    {
        for (; count > 0; count--)
            Take(stream.Bear(_random));
    }

    internal void Clear(ParticleSystem system)
    {
        for (var i = _oldest; i >= 0;)
        {
            var next = _particles[i].Younger;
            if (_particles[i].Stream.System == system)
                Release(i);
            i = next;
        }
    }

    internal void Advance()
    {
        if (_systems.Count == 0)
            return;
        foreach (var system in _systems)
        {
            foreach (var stream in system.Streams)
            {
                Bear(stream, stream.CountNewcomers(system.Seconds, _random));
                stream.Swarm.Clear();
            }
        }
        MoveAll(world.Physics.Ground);
        // Backwards, since a listener that hears of a system's end may start others, which join the list behind.
        for (var i = _systems.Count - 1; i >= 0; i--)
        {
            var system = _systems[i];
            foreach (var stream in system.Streams)
                stream.Enclose();
            if (system.IsBusy)
                continue;
            _systems.RemoveAt(i);
            system.Rest();
        }
    }

    private void MoveAll(ISolidGround? ground)
    {
        for (var i = _oldest; i >= 0;)
        {
            ref var particle = ref _particles[i];
            var next = particle.Younger;
            var stream = particle.Stream;
            var seconds = stream.System.Seconds;
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                Release(i);
            }
            else
            {
                if (seconds > 0)
                    stream.Move(ref particle, seconds, ground);
                stream.Show(ref particle);
            }
            i = next;
        }
    }

    private void Take(in Particle particle)
    {
        if (Count == MostParticles)
            Release(_oldest);
        var at = _free;
        if (at >= 0)
            _free = _particles[at].Younger;
        else if ((at = _used++) == _particles.Length)
            Array.Resize(ref _particles, Math.Min(_used * 2, MostParticles));
        _particles[at] = particle;
        (_particles[at].Older, _particles[at].Younger) = (_youngest, -1);
        if (_youngest >= 0)
            _particles[_youngest].Younger = at;
        else
            _oldest = at;
        _youngest = at;
        Count++;
        particle.Stream.Count++;
    }

    private void Release(int at)
    {
        ref var particle = ref _particles[at];
        if (particle.Older >= 0)
            _particles[particle.Older].Younger = particle.Younger;
        else
            _oldest = particle.Younger;
        if (particle.Younger >= 0)
            _particles[particle.Younger].Older = particle.Older;
        else
            _youngest = particle.Older;
        Count--;
        particle.Stream.Count--;
        particle = default;
        particle.Younger = _free;
        _free = at;
    }
}
