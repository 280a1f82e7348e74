using System.Numerics;

namespace Tidemark.Desktop.Rendering;

/// <summary>Makes the pattern of the sea's foam and glints, and of the light on shallow ground. It repeats itself without a seam.</summary>
internal static class SeaNoise
{
    public const int Size = 256;

    public static Color32[] Make()
    {
        var pixels = new Color32[Size * Size];
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                var at = new Vector2(x, y) / Size;
                pixels[y * Size + x] = new Color(Clouds(at, 16, 1), Clouds(at, 16, 2), Clouds(at, 16, 3), Net(at, 8));
            }
        });
        return pixels;
    }

    /// <summary>Soft clouds with values from 0 to 1, <paramref name="count"/> of them from side to side.</summary>
    private static float Clouds(Vector2 at, int count, int seed)
    {
        var place = at * count;
        var (x, y) = ((int)place.X, (int)place.Y);
        var share = place - new Vector2(x, y);
        share = share * share * (new Vector2(3) - 2 * share);
        float Value(int dx, int dy) => Hash((x + dx) % count, (y + dy) % count, seed);
        return float.Lerp(float.Lerp(Value(0, 0), Value(1, 0), share.X), float.Lerp(Value(0, 1), Value(1, 1), share.X), share.Y);
    }

    /// <summary>A net of bright lines, like the light on shallow ground.</summary>
    private static float Net(Vector2 at, int count)
    {
        // The lines are bent a little, since water knows no straight ones.
        var bend = at * MathF.Tau;
        var place = at * count + new Vector2(count)
            + 0.16f * new Vector2(MathF.Sin(bend.Y * 5 + 1) + MathF.Sin(bend.Y * 9 + bend.X * 2), MathF.Sin(bend.X * 6 + 2) + MathF.Sin(bend.X * 8 - bend.Y * 3));
        var (x, y) = ((int)place.X, (int)place.Y);
        float nearest = 10, second = 10;
        for (var dy = -1; dy <= 1; dy++)
        {
            for (var dx = -1; dx <= 1; dx++)
            {
                var (cellX, cellY) = ((x + dx) % count, (y + dy) % count);
                var middle = new Vector2(x + dx + Hash(cellX, cellY, 4), y + dy + Hash(cellX, cellY, 5));
                var distance = Vector2.Distance(place, middle);
                if (distance < nearest)
                    (nearest, second) = (distance, nearest);
                else
                    second = MathF.Min(second, distance);
            }
        }
        var border = Math.Clamp(1 - (second - nearest) / 0.3f, 0, 1);
        return border * border * border;
    }

    private static float Hash(int x, int y, int seed)
    {
        var value = (uint)(x * 374761393 + y * 668265263 + seed * 974711);
        value = (value ^ value >> 13) * 1274126177;
        return ((value ^ value >> 16) & 0xffff) / 65535f;
    }
}
