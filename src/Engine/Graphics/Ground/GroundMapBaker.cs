using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Fills the <see cref="GroundMap"/>.</summary>
internal static class GroundMapBaker
{
    private const int Resolution = GroundMap.Resolution;

    /// <summary>Metres around a thing where the ground is darker.</summary>
    private const float ShadeReach = 0.375f;

    /// <param name="feet">Where things touch the ground.</param>
    /// <param name="guests">Those that stand in the water get their own foam.</param>
    public static GroundMap Bake(Terrain terrain, GroundShape[] feet, IReadOnlyList<GroundGuest> guests)
    {
        var (size, sea) = (terrain.Recipe.Size, terrain.Recipe.Sea);
        GroundShape[] wet = [.. guests
            .Where(guest => guest.IsShown && terrain.Shore(new Vector2(guest.Place.M41, guest.Place.M43)) > 0)
            .Select(guest => guest.Footprint(sea - 0.3f, sea + 0.3f)).OfType<GroundShape>()];
        var values = new Half[Resolution * Resolution * GroundMap.Channels];
        Parallel.For(0, Resolution, row =>
        {
            Span<float> open = stackalloc float[Resolution];
            FillOpenness(open, row, terrain, feet);
            for (var column = 0; column < Resolution; column++)
            {
                var place = PlaceOf(row, column, size);
                var shore = terrain.Shore(place);
                foreach (ref readonly var thing in wet.AsSpan())
                    shore = MathF.Min(shore, thing.Distance(place) + 0.15f);
                var texel = (row * Resolution + column) * GroundMap.Channels;
                values[texel] = (Half)shore;
                values[texel + 1] = (Half)open[column];
                values[texel + 2] = (Half)terrain.SunkenLand(place);
            }
        });
        return new GroundMap(size, sea, values);
    }

    private static Vector2 PlaceOf(int row, int column, float size) => (new Vector2(column + 0.5f, row + 0.5f) / Resolution - new Vector2(0.5f)) * size;

    private static void FillOpenness(Span<float> open, int row, Terrain terrain, GroundShape[] feet)
    {
        var size = terrain.Recipe.Size;
        for (var column = 0; column < Resolution; column++)
            open[column] = 1 - terrain.SideShade(PlaceOf(row, column, size));
        var north = PlaceOf(row, 0, size).Y;
        foreach (ref readonly var foot in feet.AsSpan())
        {
            var (min, max) = foot.Reach();
            if (north < min.Y - ShadeReach || north > max.Y + ShadeReach)
                continue;
            var last = Math.Min(Resolution - 1, ColumnAt(max.X + ShadeReach, size));
            for (var column = Math.Max(0, ColumnAt(min.X - ShadeReach, size)); column <= last; column++)
            {
                var near = Math.Clamp(0.75f - foot.Distance(PlaceOf(row, column, size)) * 2, 0, 1);
                open[column] *= 1 - 0.45f * near * near * (3 - 2 * near);
            }
        }
    }

    private static int ColumnAt(float x, float size) => (int)((x / size + 0.5f) * Resolution);
}
