using System.Numerics;

namespace Tidemark.Engine;

internal struct Particle
{
    public ParticleStream Stream;

    /// <summary>The numbers of the next older and the next younger particle; -1 at the ends.</summary>
    public int Older, Younger;

    public Vector3 Position, Velocity;

    /// <summary>The particle's place in the last tick, for pictures between two ticks.</summary>
    public Vector3 Seen;

    /// <summary>The particle turns about this axis.</summary>
    public Vector3 Axis;

    /// <summary>In radians.</summary>
    public float Angle;

    /// <summary>In radians a second.</summary>
    public float Spin;

    public float Age, Life, Size;
    public Color32 Color;
}
