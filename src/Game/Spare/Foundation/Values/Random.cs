using System.Numerics;

namespace Tidemark.Game.Foundation;

/// <summary>Random values from the world's source.</summary>
public static class Random
{
    private static RandomSource Source => World.Current.Random;

    /// <summary>A whole number from 0 to one less than the number of sides.</summary>
    public static int ThrowDice(int sides) => Math.Min((int)(Range01() * sides), sides - 1);

    public static bool FlipCoin() => Range01() < 0.5f;

    /// <summary>A number from 0 to 1, both included.</summary>
    public static float Range01() => Source.Value();

    public static Vector2 Vector2(float min, float max, bool sameForAllAxes = false)
    {
        var x = Source.Range(min, max);
        return new Vector2(x, sameForAllAxes ? x : Source.Range(min, max));
    }

    public static Vector2 Vector2(Vector2 from, Vector2 to) => new(Source.Range(from.X, to.X), Source.Range(from.Y, to.Y));

    public static Vector3 Vector3(float min, float max, bool sameForAllAxes = false) =>
        sameForAllAxes ? new Vector3(Source.Range(min, max)) : new Vector3(Source.Range(min, max), Source.Range(min, max), Source.Range(min, max));

    public static Vector3 Vector3(Vector3 from, Vector3 to) => new(Source.Range(from.X, to.X), Source.Range(from.Y, to.Y), Source.Range(from.Z, to.Z));

    public static Color Color() => new(Range01(), Range01(), Range01());

    public static Color32 Color32() => new((byte)Source.Range(0, 256), (byte)Source.Range(0, 256), (byte)Source.Range(0, 256));
}
