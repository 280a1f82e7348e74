using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Random numbers. The same seed gives the same numbers again.</summary>
public sealed class RandomSource(int seed)
{
    private Random _random = new(seed);

    public void Reseed(int seed) => _random = new Random(seed);

    /// <summary>A number from 0 to 1, both included.</summary>
    public float Value() => _random.Next(0, (1 << 24) + 1) / (float)(1 << 24);

    /// <summary>A number between the ends, both included.</summary>
    public float Range(float from, float to) => from + (to - from) * Value();

    /// <summary>A whole number between the ends. The second end is not included, unless both are equal.</summary>
    public int Range(int from, int to) => from == to ? from : from < to ? _random.Next(from, to) : _random.Next(to, from) + 1;

    public float Range(MinMax range) => Range(range.Min, range.Max);

    /// <summary>A point on the unit sphere.</summary>
    public Vector3 OnSphere()
    {
        var height = Range(-1f, 1f);
        var (sin, cos) = MathF.SinCos(Range(0, MathF.Tau));
        var radius = MathF.Sqrt(1 - height * height);
        return new Vector3(radius * cos, height, radius * sin);
    }

    /// <summary>A point inside the unit sphere.</summary>
    public Vector3 InSphere() => OnSphere() * MathF.Cbrt(Value());

    /// <summary>A point inside the unit circle.</summary>
    public Vector2 InCircle()
    {
        var (sin, cos) = MathF.SinCos(Range(0, MathF.Tau));
        return new Vector2(cos, sin) * MathF.Sqrt(Value());
    }
}
