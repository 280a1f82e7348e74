using System.Numerics;

namespace Tidemark.Engine;

internal struct Particle
{
    public ParticleStream Stream;

    /// <summary>The next older and the next younger one; -1 at the ends.</summary>
    public int Older, Younger;

    public Vector3 Position, Velocity;

    /// <summary>Where it was drawn in the tick before.</summary>
    public Vector3 Seen;

    /// <summary>Radians about an axis of its own.</summary>
    public Vector3 Axis;
    public float Angle, Spin;

    public float Age, Life, Size;
    public Color32 Color;
}
