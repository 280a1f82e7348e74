namespace Tidemark.Engine;

/// <summary>A smooth line through given points.</summary>
public sealed class Curve
{
    private readonly CurvePoint[] _points;

    /// <param name="points">With rising times. A missing slope is chosen so that the line neither kinks nor overshoots.</param>
    public Curve(params ReadOnlySpan<(float Time, float Value, float? Slope)> points)
    {
        if (points.IsEmpty)
            throw new ArgumentException("A curve needs a point.", nameof(points));
        _points = new CurvePoint[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            if (i > 0 && points[i].Time <= points[i - 1].Time)
                throw new ArgumentException("The times of a curve must rise.", nameof(points));
            _points[i] = new CurvePoint(points[i].Time, points[i].Value, points[i].Slope ?? ChooseSlope(points, i));
        }
    }

    public static Curve Linear { get; } = new((0, 0, 1), (1, 1, 1));

    public ReadOnlySpan<CurvePoint> Points => _points;
    public float Duration => _points[^1].Time;

    /// <summary>Before the first and after the last point the line is level.</summary>
    public float At(float time)
    {
        if (time <= _points[0].Time)
            return _points[0].Value;
        for (var i = 1; i < _points.Length; i++)
        {
            ref readonly var to = ref _points[i];
            if (time < to.Time)
                return Between(_points[i - 1], to, time);
        }
        return _points[^1].Value;
    }

    /// <summary>Cubic Hermite interpolation.</summary>
    private static float Between(in CurvePoint from, in CurvePoint to, float time)
    {
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        var rest = 1 - t;
        return rest * rest * ((1 + 2 * t) * from.Value + t * span * from.Slope) + t * t * ((3 - 2 * t) * to.Value - rest * span * to.Slope);
    }

    /// <summary>The harmonic mean of the slopes on both sides; level at peaks, so that the line stays between its points.</summary>
    private static float ChooseSlope(ReadOnlySpan<(float Time, float Value, float? Slope)> points, int at)
    {
        if (points.Length == 1)
            return 0;
        var before = at > 0 ? Rise(points[at - 1], points[at]) : Rise(points[0], points[1]);
        var after = at < points.Length - 1 ? Rise(points[at], points[at + 1]) : before;
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);

        static float Rise((float Time, float Value, float? Slope) a, (float Time, float Value, float? Slope) b) => (b.Value - a.Value) / (b.Time - a.Time);
    }
}
