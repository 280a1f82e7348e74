using System.Globalization;
using System.Numerics;

namespace Tidemark.Engine;

/// <summary>
/// A shape on the map, x east and z north, written as numbers: a circle <c>x z radius</c>, a box <c>x z width depth</c> or a
/// stroke <c>x z x z radius</c>.
/// </summary>
public readonly record struct GroundShape : IParsable<GroundShape>
{
    private const float CornerRadius = 1.6f;

    /// <summary>Metres. Rims that are painted inside a box have corners at least this round.</summary>
    private const float InnerCornerRadius = 0.6f;

    private readonly Vector2 _from;
    private readonly Vector2 _along;
    private readonly float _radius;
    private readonly float _lengthSquared;

    /// <summary>Half the size of a box; zero for circles and strokes.</summary>
    private readonly Vector2 _half;

    private GroundShape(Vector2 from, Vector2 to, float radius, Vector2 half)
    {
        (_from, _along, _radius, _half) = (from, to - from, radius, half);
        _lengthSquared = _along.LengthSquared();
    }

    public bool IsBox => _half != Vector2.Zero;

    public static GroundShape Stroke(Vector2 from, Vector2 to, float radius) => new(from, to, radius, Vector2.Zero);
    public static GroundShape Box(Vector2 middle, Vector2 size) => new(middle, middle, 0, size / 2);

    /// <summary>Metres to the border, negative inside.</summary>
    public float Distance(Vector2 place)
    {
        var offset = place - _from;
        if (IsBox)
        {
            var beyond = Vector2.Abs(offset) - _half + new Vector2(CornerRadius);
            var outward = Vector2.Max(beyond, Vector2.Zero).Length();
            return (outward < InnerCornerRadius ? FarInside(beyond) : outward) - CornerRadius;
        }
        if (_lengthSquared > 0)
            offset -= _along * Math.Clamp(Vector2.Dot(offset, _along) / _lengthSquared, 0, 1);
        return offset.Length() - _radius;
    }

    /// <summary>For a place well inside a box the distance to the nearest side counts. Where two sides are about equally near, both count, which makes the corners of painted rims round.</summary>
    private static float FarInside(Vector2 beyond)
    {
        var difference = beyond.X - beyond.Y;
        return MathF.Abs(difference) < InnerCornerRadius
            ? InnerCornerRadius + (beyond.X + beyond.Y - MathF.Sqrt(2 * InnerCornerRadius * InnerCornerRadius - difference * difference)) / 2
            : MathF.Max(beyond.X, beyond.Y);
    }

    /// <summary>Whether a place lies in the box as it was written, sharp corners included.</summary>
    private bool Covers(Vector2 place) => Vector2.Max(Vector2.Abs(place - _from), _half) == _half;

    /// <summary>The south-western and the north-eastern corner of the rectangle around the shape.</summary>
    public (Vector2 Min, Vector2 Max) Reach()
    {
        var half = _half + new Vector2(_radius);
        return (Vector2.Min(_from, _from + _along) - half, Vector2.Max(_from, _from + _along) + half);
    }

    /// <summary>A box across the border between two boxes that lie side by side; null for all other pairs.</summary>
    public static GroundShape? Seam(in GroundShape one, in GroundShape other)
    {
        const float Width = 6, Gap = 0.2f, ShortestBorder = 1;
        if (!one.IsBox || !other.IsBox)
            return null;
        Vector2 low = Vector2.Max(one._from - one._half, other._from - other._half), high = Vector2.Min(one._from + one._half, other._from + other._half);
        var shared = high - low;
        if (MathF.Max(shared.X, shared.Y) < ShortestBorder)
            return null;
        if (MathF.Abs(shared.Y) < Gap)
            shared.Y = Width;
        else if (MathF.Abs(shared.X) < Gap)
            shared.X = Width;
        else
            return null;
        return Box((low + high) / 2, shared);
    }

    /// <summary>Boxes have round corners, so a hole is left where several of them meet. A round patch closes each of these holes.</summary>
    public static IEnumerable<GroundShape> Patches(IReadOnlyList<GroundShape> lands)
    {
        const float Radius = 3, Near = 0.3f;
        foreach (var land in lands.Where(land => land.IsBox))
        {
            for (var corner = 0; corner < 4; corner++)
            {
                var place = land._from + land._half * Diagonal(corner);
                if (Enumerable.Range(0, 4).All(side => lands.Any(other => other.Covers(place + Near * Diagonal(side)))))
                    yield return Stroke(place, place, Radius);
            }
        }

        static Vector2 Diagonal(int number) => new((number & 1) * 2 - 1, (number & 2) - 1);
    }

    public static GroundShape Parse(string s, IFormatProvider? provider) =>
        TryParse(s, provider, out var shape) ? shape : throw new FormatException($"'{s}' is not a circle 'x z radius', a box 'x z width depth' or a stroke 'x z x z radius'.");

    public static bool TryParse(string? s, IFormatProvider? provider, out GroundShape result)
    {
        result = default;
        var numbers = new List<float>();
        foreach (var word in (s ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number))
                return false;
            numbers.Add(number);
        }
        switch (numbers)
        {
            case [var x, var z, var radius]:
                result = Stroke(new(x, z), new(x, z), radius);
                return true;
            case [var x, var z, var width, var depth]:
                result = Box(new(x, z), new(width, depth));
                return true;
            case [var x, var z, var toX, var toZ, var radius]:
                result = Stroke(new(x, z), new(toX, toZ), radius);
                return true;
            default:
                return false;
        }
    }
}
