using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Engine;

/// <summary>All that is drawn of the ground while certain lands have risen.</summary>
internal sealed record GroundBake(Dictionary<string, GroundPiece> Lands, GroundMap Map)
{
    /// <param name="risen">The lands above the sea.</param>
    /// <param name="guests">Everything that stands on any land.</param>
    public static GroundBake Make(GroundRecipe recipe, IReadOnlyCollection<string> risen, IReadOnlyList<GroundGuest> guests, BakeCache cache)
    {
        var key = BakeKey.Of(recipe, risen.Order(StringComparer.Ordinal), guests.Select(guest => guest.Place), guests.Select(guest => guest.IsShown),
            guests.Select(guest => guest.Model).Distinct(), guests.Select(guest => guest.Model.Seed));
        if (cache.Read(key) is { } kept)
        {
            using var reader = new BinaryReader(new MemoryStream(kept));
            return Read(reader);
        }
        var terrain = new Terrain(recipe, risen);
        var feet = guests.Select(guest => (guest.IsShown, Shape: guest.Footprint(guest.Place.M42 - 1, guest.Place.M42 + 0.6f))).Where(foot => foot.Shape is not null).ToArray();
        var meshes = TerrainMesher.Bake(terrain);
        var plants = GroundPlants.Strew(terrain, [.. feet.Select(foot => foot.Shape!.Value)], cache);
        var map = GroundMapBaker.Bake(terrain, [.. feet.Where(foot => foot.IsShown).Select(foot => foot.Shape!.Value)], guests);
        var bake = new GroundBake(meshes.ToDictionary(land => land.Key, land => new GroundPiece(land.Value, plants.Small(land.Key), plants.Large(land.Key))), map);
        using var bytes = new MemoryStream();
        using (var writer = new BinaryWriter(bytes))
            bake.Write(writer);
        cache.Write(key, bytes.ToArray());
        return bake;
    }

    private void Write(BinaryWriter writer)
    {
        writer.Write(Map.Center.X);
        writer.Write(Map.Center.Y);
        writer.Write(Map.Size);
        writer.Write(Map.Sea);
        writer.Write(MemoryMarshal.AsBytes(Map.Values.AsSpan()));
        writer.Write(Lands.Count);
        foreach (var (name, piece) in Lands)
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

    private static GroundBake Read(BinaryReader reader)
    {
        var center = new Vector2(reader.ReadSingle(), reader.ReadSingle());
        var (size, sea) = (reader.ReadSingle(), reader.ReadSingle());
        var values = new Half[GroundMap.Resolution * GroundMap.Resolution * GroundMap.Channels];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
        var lands = new Dictionary<string, GroundPiece>();
        for (var left = reader.ReadInt32(); left > 0; left--)
            lands.Add(reader.ReadString(), new GroundPiece(ReadMesh()!, ReadMesh(), ReadMesh()));
        return new GroundBake(lands, new GroundMap(center, size, sea, values));

        Mesh? ReadMesh() => reader.ReadBoolean() ? MeshFile.Read(reader) : null;
    }
}
