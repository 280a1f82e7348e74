using System.Numerics;

namespace Tidemark.Engine;

/// <summary>One layer of an effect at work in a system: it creates particles, moves them and shows them.</summary>
internal sealed class ParticleStream(ParticleSystem system, ParticleLayer layer)
{
    private const float Radian = MathF.PI / 180;

    /// <summary>How fast fluttering particles sway, in radians a second.</summary>
    private const float FlutterPace = 5;

    /// <summary>The part of the speed along the ground, and of the spin, that is left after a bounce.</summary>
    private const float Friction = 0.6f;

    /// <summary>Degrees by which a particle that faces the player leans back, and by which it rocks.</summary>
    private const float Facing = 50, Rock = 14;

    private float _time;
    private float _owed;
    private bool _hasBurst;

    public ParticleSystem System => system;
    public ParticleLayer Layer => layer;
    public DrawnSwarm Swarm { get; } = new() { Mesh = layer.Model?.PlainMesh, Material = layer.Model is null ? null : layer.Material };
    public bool IsEmitting { get; private set; }

    public int Count { get; set; }

    public void Begin()
    {
        (_time, _owed, _hasBurst) = (0, 0, false);
        IsEmitting = layer.Rate > 0 || layer.Burst.Max > 0;
    }

    public void End() => IsEmitting = false;

    /// <summary>How many particles are born while so many seconds pass.</summary>
    public int CountNewcomers(float seconds, RandomSource random)
    {
        if (!IsEmitting || seconds <= 0)
            return 0;
        _time += seconds;
        if (_time < layer.Start)
            return 0;
        var count = 0;
        if (!_hasBurst)
        {
            _hasBurst = true;
            count = (int)MathF.Round(random.Range(layer.Burst));
        }
        _owed += layer.Rate * seconds;
        count += (int)_owed;
        _owed -= (int)_owed;
        if (layer.Loops && _time >= layer.Start + layer.Duration)
            (_time, _hasBurst) = (_time - layer.Duration, false);
        else if (!layer.Loops && (layer.Rate <= 0 || _time >= layer.Start + layer.Duration))
            IsEmitting = false;
        return count;
    }

    public Particle Bear(RandomSource random)
    {
        var place = system.Transform;
        var (start, flight) = (random.InSphere() * layer.Radius, Aim(random));
        if (layer.IsRing)
            start = FindOnRing(random);
        start += layer.Area * new Vector3(random.Value() - 0.5f, random.Value() - 0.5f, random.Value() - 0.5f);
        flight *= system.HasStartSpeed ? system.StartSpeed : random.Range(layer.Speed);
        flight += Vectors.Direction(start with { Y = 0 }) * random.Range(layer.Outward);
        var size = random.Range(layer.Scale);
        if (!StaysInside)
        {
            size *= MathF.Abs(place.Scale.Y);
            start = place.TransformPoint(start);
            flight = place.TransformDirection(flight);
        }
        var color = system.HasStartColor ? system.StartColor : layer.Color.Count > 0 ? layer.Color[random.Range(0, layer.Color.Count)] : Color.White;
        return new Particle
        {
            Stream = this,
            Position = start,
            Velocity = flight,
            Seen = system.IsOnCanvas || !layer.Follows ? start : place.TransformPoint(start),
            Axis = random.OnSphere(),
            Angle = random.Range(0, MathF.Tau),
            Spin = random.Range(-layer.Spin, layer.Spin) * Radian,
            Life = random.Range(layer.Life),
            Size = size,
            Color = color,
        };
    }

    public void Move(ref Particle particle, float seconds, ISolidGround? ground)
    {
        particle.Velocity.Y -= layer.Gravity * seconds;
        particle.Velocity /= 1 + layer.Drag * seconds;
        particle.Position += particle.Velocity * seconds;
        particle.Angle += particle.Spin * seconds;
        if (layer.Flutter > 0)
        {
            // Particles that burst out together have the same age. Their different axes keep them from swaying in step.
            var (sin, cos) = MathF.SinCos(particle.Age * FlutterPace + particle.Axis.X * MathF.PI);
            particle.Position += new Vector3(sin, 0, cos) * (layer.Flutter * seconds);
        }
        if (layer.Bounce <= 0 || particle.Velocity.Y >= 0 || ground is null || StaysInside)
            return;
        var floor = ground.SurfaceAt(particle.Position.X, particle.Position.Z);
        if (particle.Position.Y >= floor)
            return;
        particle.Position.Y = floor;
        particle.Velocity *= new Vector3(Friction, -layer.Bounce, Friction);
        particle.Spin *= Friction;
    }

    public void Show(ref Particle particle)
    {
        var share = particle.Age / particle.Life;
        var place = StaysInside && !system.IsOnCanvas ? system.Transform.TransformPoint(particle.Position) : particle.Position;
        var color = particle.Color;
        if (layer.EndColor is { } end)
            color = Color.Lerp(color, end, share);
        if (layer.Opacity is not null)
            color = color with { A = (byte)(color.A * Math.Clamp(layer.Opacity.At(share), 0, 1)) };
        Swarm.Add(new DrawnSwarm.Member(place, place - particle.Seen, FindTurn(particle), particle.Size * layer.Size.At(share), color));
        particle.Seen = place;
    }

    private Quaternion FindTurn(in Particle particle)
    {
        if (layer.Model is null)
            return Quaternion.Identity;
        if (layer.FacesPlayer)
            return Vectors.Turn(system.IsOnCanvas ? 0 : Facing, 0, Rock * MathF.Sin(particle.Angle));
        return layer.FacesFlight && Vectors.TryLook(particle.Velocity, Vector3.UnitY, out var turn) ? turn : Quaternion.CreateFromAxisAngle(particle.Axis, particle.Angle);
    }

    /// <summary>Fits the bounds around all particles that are shown.</summary>
    public void Enclose()
    {
        if (Swarm.Count == 0)
            return;
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var member in Swarm.Members)
        {
            low = Vector3.Min(low, member.Position - new Vector3(member.Size));
            high = Vector3.Max(high, member.Position + new Vector3(member.Size));
        }
        Swarm.Bounds = new Bounds(low, high);
    }

    /// <summary>Whether the places of the particles count from the system, and not from the origin of the world.</summary>
    private bool StaysInside => layer.Follows || system.IsOnCanvas;

    /// <summary>A random direction within the spread.</summary>
    private Vector3 Aim(RandomSource random)
    {
        var height = float.Lerp(1, MathF.Cos(layer.Spread * Radian), random.Value());
        var (sin, cos) = MathF.SinCos(random.Range(0, MathF.Tau));
        var across = MathF.Sqrt(MathF.Max(0, 1 - height * height));
        var flight = new Vector3(across * cos, height, across * sin);
        return system.EmissionTurn == 0 ? flight : Vector3.Transform(flight, Vectors.Turn(0, 0, system.EmissionTurn));
    }

    private Vector3 FindOnRing(RandomSource random)
    {
        var (sin, cos) = MathF.SinCos(random.Range(0, MathF.Tau));
        return new Vector3(cos, 0, sin) * layer.Radius;
    }
}
