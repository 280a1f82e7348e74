using System.Runtime.InteropServices;

namespace Tidemark.Engine;

/// <summary>The finished meshes and map of a ground, for one set of risen lands.</summary>
internal sealed record GroundBake(Dictionary<string, GroundPiece> Lands, GroundMap Map, IReadOnlyList<GroundGuest> Guests)
{
    /// <summary>How many cores may work on a bake at the same time.</summary>
    /// <param name="isAwaited">Whether the game waits for the bake. Else half of the cores are left to the game.</param>
    public static ParallelOptions Cores(bool isAwaited) => new() { MaxDegreeOfParallelism = isAwaited ? -1 : Math.Max(Environment.ProcessorCount / 2, 1) };

    /// <param name="risen">The lands above the sea.</param>
    /// <param name="guests">The models on all lands, also on those under the sea.</param>
    /// <param name="isAwaited">See <see cref="Cores"/>.</param>
    /// <param name="lands">The finished lands, when only the map is to be made anew.</param>
    public static GroundBake Make(GroundRecipe recipe, IReadOnlyCollection<string> risen, IReadOnlyList<GroundGuest> guests, BakeCache cache,
        bool isAwaited = true, Dictionary<string, GroundPiece>? lands = null)
    {
        var cores = Cores(isAwaited);
        var landsKey = BakeKey.Of(recipe, risen.Order(StringComparer.Ordinal), guests.Select(guest => guest.Place), guests.Select(guest => guest.Model.Key));
        var terrain = new Lazy<Terrain>(() => new Terrain(recipe, risen));
        var feet = new Lazy<(bool IsShown, GroundShape? Shape)[]>(() =>
            [.. guests.Select(guest => (guest.IsShown, Shape: guest.Foot)).Where(foot => foot.Shape is not null)]);
        lands ??= cache.FindOrMake(landsKey, ReadLands, WriteLands, () =>
        {
            GroundShape[] marks = [.. guests.Where(static guest => guest.IsMark).Select(static guest => guest.Foot).OfType<GroundShape>()];
            var plants = Task.Run(() => GroundPlants.Strew(terrain.Value, [.. feet.Value.Select(foot => foot.Shape!.Value)], marks, cache));
            return TerrainMesher.Bake(terrain.Value, cores)
                .ToDictionary(land => land.Key, land => new GroundPiece(land.Value, plants.Result.Small(land.Key), plants.Result.Large(land.Key)));
        });
        var map = cache.FindOrMake(BakeKey.Of(landsKey, guests.Select(guest => guest.IsShown)), reader => ReadMap(reader, recipe), WriteMap,
            () => GroundMapBaker.Bake(terrain.Value, [.. feet.Value.Where(foot => foot.IsShown).Select(foot => foot.Shape!.Value)], guests, cores));
        return new GroundBake(lands, map, guests);
    }

    private static void WriteMap(BinaryWriter writer, GroundMap map) => writer.Write(MemoryMarshal.AsBytes(map.Values.AsSpan()));

    private static GroundMap ReadMap(BinaryReader reader, GroundRecipe recipe)
    {
        var values = new Half[GroundMap.Resolution * GroundMap.Resolution * GroundMap.Channels];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
        return new GroundMap(recipe.Center, recipe.Size, recipe.Sea, values);
    }

    private static void WriteLands(BinaryWriter writer, Dictionary<string, GroundPiece> lands)
    {
        writer.Write(lands.Count);
        foreach (var (name, piece) in lands)
        {
            writer.Write(name);
            foreach (var mesh in new[] { piece.Ground, piece.Plants, piece.Bushes })
            {
                writer.Write(mesh is not null);
                if (mesh is not null)
                    MeshFile.Write(writer, mesh);
            }
        }
    }

    private static Dictionary<string, GroundPiece> ReadLands(BinaryReader reader)
    {
        var lands = new Dictionary<string, GroundPiece>();
        for (var left = reader.ReadInt32(); left > 0; left--)
            lands.Add(reader.ReadString(), new GroundPiece(ReadMesh()!, ReadMesh(), ReadMesh()));
        return lands;

        Mesh? ReadMesh() => reader.ReadBoolean() ? MeshFile.Read(reader) : null;
    }
}
