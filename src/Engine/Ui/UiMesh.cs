using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The triangles that a graphic builds for itself.</summary>
public sealed class UiMesh
{
    public List<UiVertex> Vertices { get; } = [];
    public List<ushort> Indices { get; } = [];

    /// <summary>Rises with every new shape.</summary>
    public int Version { get; private set; }

    public void Clear()
    {
        Vertices.Clear();
        Indices.Clear();
        Version++;
    }

    /// <summary>A rectangle that shows a part of the texture.</summary>
    public void AddQuad(Rect place, Rect texture, Color color)
    {
        ReadOnlySpan<Vector2> corners = [Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX];
        AddQuadIndices();
        foreach (var corner in corners)
            Vertices.Add(new UiVertex { Position = place.Min + place.Size * corner, Texture = texture.Min + texture.Size * corner, Color = color });
    }

    /// <summary>A box with round corners.</summary>
    /// <param name="softness">0 for a crisp edge; more blurs it, for shadows.</param>
    public void AddBox(Rect place, float radius, Color color, float softness = 0)
    {
        ReadOnlySpan<Vector2> corners = [new(-1, -1), new(-1, 1), new(1, 1), new(1, -1)];
        var half = place.Size / 2;
        // One unit of room, so that the smooth edge is not cut off.
        var reach = half + new Vector2(1 + softness);
        AddQuadIndices();
        foreach (var corner in corners)
        {
            Vertices.Add(new UiVertex
            {
                Position = place.Center + reach * corner,
                Texture = reach * corner,
                Shape = new Vector4(half, MathF.Min(radius, MathF.Min(half.X, half.Y)), softness),
                Color = color,
            });
        }
    }

    private void AddQuadIndices()
    {
        var first = (ushort)Vertices.Count;
        Indices.AddRange([first, (ushort)(first + 1), (ushort)(first + 2), first, (ushort)(first + 2), (ushort)(first + 3)]);
    }
}
