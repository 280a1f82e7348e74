namespace Tidemark.Engine;

public static class Numbers
{
    /// <summary>Limits a value. Unlike <c>Math.Clamp</c> it allows limits that are the wrong way round.</summary>
    public static float Clamp(float value, float min, float max) => value < min ? min : value > max ? max : value;

    /// <inheritdoc cref="Clamp(float, float, float)"/>
    public static int Clamp(int value, int min, int max) => value < min ? min : value > max ? max : value;

    /// <summary>How far a value lies on the way between two others, from 0 to 1; 0 when they are equal.</summary>
    public static float Share(float from, float to, float value) => from == to ? 0 : Math.Clamp((value - from) / (to - from), 0, 1);

    /// <summary>The next value on the way to a target, at most <paramref name="most"/> further.</summary>
    public static float MoveTowards(float from, float to, float most) => MathF.Abs(to - from) <= most ? to : from + MathF.Sign(to - from) * most;

    /// <summary>The shortest turn between two angles in degrees, from -180 to 180.</summary>
    public static float DeltaAngle(float from, float to) => MathF.IEEERemainder(to - from, 360);
}
