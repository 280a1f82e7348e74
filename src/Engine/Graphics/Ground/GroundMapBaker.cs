using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Fills the <see cref="GroundMap"/>.</summary>
internal static class GroundMapBaker
{
    private const int Resolution = GroundMap.Resolution;

    /// <summary>Metres around a thing where the ground is darker.</summary>
    private const float ShadeReach = 0.375f;

    /// <summary>Metres from the shore at which the open sea begins.</summary>
    private const float OpenSea = 1.5f;

    /// <param name="feet">Where things touch the ground.</param>
    /// <param name="guests">The things on the ground; those in the water get their own foam.</param>
    public static GroundMap Bake(Terrain terrain, GroundShape[] feet, IReadOnlyList<GroundGuest> guests, ParallelOptions cores)
    {
        var (ground, sea) = (terrain.Recipe, terrain.Recipe.Sea);
        GroundShape[] wet = [.. guests
            .Where(guest => guest.IsShown && terrain.Shore(new Vector2(guest.Place.M41, guest.Place.M43)) > 0)
            .Select(guest => guest.Footprint(sea - 0.3f, sea + 0.3f)).OfType<GroundShape>()];
        var values = new Half[Resolution * Resolution * GroundMap.Channels];
        Parallel.For(0, Resolution, cores, row =>
        {
            Span<float> open = stackalloc float[Resolution];
            Span<float> shore = stackalloc float[Resolution];
            for (var column = 0; column < Resolution; column++)
                shore[column] = terrain.Shore(PlaceOf(row, column, ground));
            FillOpenness(open, shore, row, terrain, feet);
            AddShores(shore, row, ground, wet);
            for (var column = 0; column < Resolution; column++)
            {
                var texel = (row * Resolution + column) * GroundMap.Channels;
                values[texel] = (Half)shore[column];
                values[texel + 1] = (Half)open[column];
                values[texel + 2] = (Half)terrain.SunkenLand(PlaceOf(row, column, ground));
            }
        });
        return new GroundMap(ground.Center, ground.Size, sea, values);
    }

    /// <summary>The same map with the shade of things that have come, and without that of things that have gone.</summary>
    /// <param name="values">An array that the new map takes for its numbers.</param>
    public static GroundMap Follow(GroundMap map, IEnumerable<(GroundShape Foot, bool HasCome)> changes, Half[] values)
    {
        map.Values.CopyTo(values, 0);
        var texel = map.Size / Resolution;
        var corner = map.Center - new Vector2(map.Size / 2);
        foreach (var (foot, hasCome) in changes)
        {
            var (min, max) = foot.Reach();
            var first = Vector2.Clamp((min - new Vector2(ShadeReach) - corner) / texel, Vector2.Zero, new Vector2(Resolution));
            var end = Vector2.Clamp((max + new Vector2(ShadeReach) - corner) / texel + Vector2.One, Vector2.Zero, new Vector2(Resolution));
            for (var row = (int)first.Y; row < (int)end.Y; row++)
            {
                for (var column = (int)first.X; column < (int)end.X; column++)
                {
                    ref var open = ref values[(row * Resolution + column) * GroundMap.Channels + 1];
                    var light = Light(foot, corner + new Vector2(column + 0.5f, row + 0.5f) * texel);
                    open = (Half)MathF.Min((float)open * (hasCome ? light : 1 / light), 1);
                }
            }
        }
        return new GroundMap(map.Center, map.Size, map.Sea, values);
    }

    /// <summary>What share of the light a thing leaves to a place near its foot.</summary>
    private static float Light(in GroundShape foot, Vector2 place)
    {
        var near = Math.Clamp(2 * (ShadeReach - foot.Distance(place)), 0, 1);
        return 1 - 0.45f * near * near * (3 - 2 * near);
    }

    private static Vector2 PlaceOf(int row, int column, GroundRecipe ground) => new Vector2(column + 0.5f, row + 0.5f) * (ground.Size / Resolution) + ground.Corner;

    /// <summary>Gives each thing in the water a shore of its own, so that foam runs around it.</summary>
    private static void AddShores(Span<float> shore, int row, GroundRecipe ground, GroundShape[] wet)
    {
        var north = PlaceOf(row, 0, ground).Y;
        foreach (ref readonly var thing in wet.AsSpan())
        {
            var (min, max) = thing.Reach();
            var least = MathF.Max(min.Y - north, north - max.Y);
            for (var column = 0; column < Resolution; column++)
            {
                if (least < shore[column])
                    shore[column] = MathF.Min(shore[column], thing.Distance(PlaceOf(row, column, ground)) + 0.15f);
            }
        }
    }

    private static void FillOpenness(Span<float> open, ReadOnlySpan<float> shore, int row, Terrain terrain, GroundShape[] feet)
    {
        var ground = terrain.Recipe;
        // Most of an island's square is open sea, which no cliff or step of the ground can darken.
        for (var column = 0; column < Resolution; column++)
            open[column] = ground.Lands.Count > 0 && shore[column] > OpenSea ? 1 : 1 - terrain.SideShade(PlaceOf(row, column, ground));
        var north = PlaceOf(row, 0, ground).Y;
        foreach (ref readonly var foot in feet.AsSpan())
        {
            var (min, max) = foot.Reach();
            if (north < min.Y - ShadeReach || north > max.Y + ShadeReach)
                continue;
            var last = Math.Min(Resolution - 1, ColumnAt(max.X + ShadeReach, ground));
            for (var column = Math.Max(0, ColumnAt(min.X - ShadeReach, ground)); column <= last; column++)
                open[column] *= Light(foot, PlaceOf(row, column, ground));
        }
    }

    private static int ColumnAt(float x, GroundRecipe ground) => (int)((x - ground.Corner.X) / ground.Size * Resolution);
}
