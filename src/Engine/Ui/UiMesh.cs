using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The triangles of a widget, or of a text or sprite in the world.</summary>
public sealed class UiMesh
{
    private const float EdgeRoom = 1;               // units around a box, so that its smooth edge is not cut off

    /// <summary>A plain shape is drawn as the middle of a box so large that its edge is never seen.</summary>
    private static readonly Vector4 WithoutEdge = new(10_000, 10_000, 0, 1);

    public List<UiVertex> Vertices { get; } = [];
    public List<ushort> Indices { get; } = [];

    /// <summary>A number that rises each time the shape is built anew.</summary>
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
        AddFan(corners.Length);
        foreach (var corner in corners)
            AddCorner(place.Min + place.Size * corner, texture.Min + texture.Size * corner, color);
    }

    /// <summary>A box with round corners.</summary>
    /// <param name="softness">0 for a crisp edge; more blurs it, for shadows.</param>
    public void AddBox(Rect place, float radius, Color color, float softness = 0) => AddBox(place, radius, color, color, softness);

    /// <summary>A box with round corners whose colour changes from bottom to top.</summary>
    public void AddBox(Rect place, float radius, Color bottom, Color top, float softness = 0)
    {
        ReadOnlySpan<Vector2> corners = [new(-1, -1), new(-1, 1), new(1, 1), new(1, -1)];
        AddFan(corners.Length);
        foreach (var corner in corners)
            AddBoxCorner(place, radius, softness, corner, corner.Y < 0 ? bottom : top);
    }

    /// <summary>The part of a box with round corners that lies between two upright lines.</summary>
    public void AddBoxPiece(Rect place, float radius, float left, float right, Color color)
    {
        var (from, to) = (left <= place.Min.X ? -1 : Share(left), right >= place.Max.X ? 1 : Share(right));
        ReadOnlySpan<Vector2> corners = [new(from, -1), new(from, 1), new(to, 1), new(to, -1)];
        AddFan(corners.Length);
        foreach (var corner in corners)
            AddBoxCorner(place, radius, 0, corner, color);

        float Share(float x) => (x - place.Center.X) / (place.Width / 2 + EdgeRoom);
    }

    /// <summary>The part of a picture that the hand of a clock has passed since twelve.</summary>
    /// <param name="amount">From 0 to 1 for the whole turn.</param>
    public void AddPie(Rect place, Rect texture, float amount, Color color)
    {
        Span<Vector2> corners = stackalloc Vector2[7];
        corners = corners[..FindPie(amount, corners)];
        AddFan(corners.Length);
        foreach (var corner in corners)
        {
            var share = (corner + Vector2.One) / 2;
            AddCorner(place.Min + place.Size * share, texture.Min + texture.Size * share, color);
        }
    }

    /// <summary>The part of a box with round corners that the hand of a clock has passed since twelve.</summary>
    /// <param name="amount">From 0 to 1 for the whole turn.</param>
    public void AddPie(Rect place, float radius, float amount, Color color)
    {
        Span<Vector2> corners = stackalloc Vector2[7];
        corners = corners[..FindPie(amount, corners)];
        AddFan(corners.Length);
        foreach (var corner in corners)
            AddBoxCorner(place, radius, 0, corner, color);
    }

    /// <summary>Adds triangles that all meet in the first corner of a shape. The corners themselves have to be added next.</summary>
    public void AddFan(int corners)
    {
        var first = Vertices.Count;
        for (var i = 2; i < corners; i++)
        {
            // One by one: a list of three would be made anew for each triangle.
            Indices.Add((ushort)first);
            Indices.Add((ushort)(first + i - 1));
            Indices.Add((ushort)(first + i));
        }
    }

    public void AddCorner(Vector2 place, Vector2 texture, Color color) =>
        Vertices.Add(new UiVertex { Position = place, Texture = texture, Color = color });

    /// <summary>Adds a corner of a shape without a texture.</summary>
    public void AddCorner(Vector2 place, Color color) => Vertices.Add(new UiVertex { Position = place, Shape = WithoutEdge, Color = color });

    /// <param name="corner">From -1 to 1 on both axes.</param>
    private void AddBoxCorner(Rect place, float radius, float softness, Vector2 corner, Color color)
    {
        var half = place.Size / 2;
        var away = (half + new Vector2(EdgeRoom + softness)) * corner;
        Vertices.Add(new UiVertex
        {
            Position = place.Center + away,
            Texture = away,
            Shape = new Vector4(half, Math.Clamp(radius, 0, MathF.Min(half.X, half.Y)), softness),
            Color = color,
        });
    }

    /// <summary>Finds the corners of the part of a square that the hand of a clock has passed since twelve.</summary>
    private static int FindPie(float amount, Span<Vector2> corners)
    {
        amount = Math.Clamp(amount, 0, 1);
        var count = 0;
        corners[count++] = Vector2.Zero;
        corners[count++] = Vector2.UnitY;
        for (var i = 0; i < 4 && amount > (2 * i + 1) / 8f; i++)
            corners[count++] = new Vector2(i < 2 ? 1 : -1, i is 0 or 3 ? 1 : -1);
        var (x, y) = MathF.SinCos(amount * MathF.Tau);
        corners[count++] = new Vector2(x, y) / MathF.Max(MathF.Abs(x), MathF.Abs(y));
        return count;
    }
}
