using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A Catmull-Rom curve through points, measured so that it can be walked at an even pace.</summary>
public sealed class SmoothPath
{
    private const int PiecesPerSection = 10;
    private readonly Vector3[] _places;
    private readonly float[] _lengths;

    public SmoothPath(params ReadOnlySpan<Vector3> points)
    {
        if (points.IsEmpty)
            throw new ArgumentException("A path needs a point.", nameof(points));
        _places = new Vector3[(points.Length - 1) * PiecesPerSection + 1];
        _lengths = new float[_places.Length];
        _places[0] = points[0];
        for (var i = 1; i < _places.Length; i++)
        {
            _places[i] = Between(points, (i - 1) / PiecesPerSection, ((i - 1) % PiecesPerSection + 1) / (float)PiecesPerSection);
            _lengths[i] = _lengths[i - 1] + Vector3.Distance(_places[i - 1], _places[i]);
        }
    }

    public float Length => _lengths[^1];

    /// <summary>The place at a share of the whole length.</summary>
    public Vector3 At(float share)
    {
        var wanted = Math.Clamp(share, 0, 1) * Length;
        var next = Array.BinarySearch(_lengths, wanted);
        if (next >= 0 || ~next >= _lengths.Length)
            return _places[next >= 0 ? next : ^1];
        next = ~next;
        return Vector3.Lerp(_places[next - 1], _places[next], (wanted - _lengths[next - 1]) / (_lengths[next] - _lengths[next - 1]));
    }

    private static Vector3 Between(ReadOnlySpan<Vector3> points, int section, float t)
    {
        var (a, b) = (points[section], points[section + 1]);
        // Before the first point and after the last one the path is thought to go straight on.
        var before = section > 0 ? points[section - 1] : 2 * a - b;
        var after = section + 2 < points.Length ? points[section + 2] : 2 * b - a;
        return 0.5f * (2 * a + (b - before) * t + (2 * before - 5 * a + 4 * b - after) * t * t + (3 * a - before - 3 * b + after) * t * t * t);
    }
}
