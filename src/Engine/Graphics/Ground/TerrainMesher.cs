using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Makes the meshes of the ground, one for each land. Triangles are cut along the borders of layers and paint, so these stay crisp.</summary>
internal sealed class TerrainMesher
{
    /// <summary>The height of a triangle with sides of 1.</summary>
    private const float RowHeight = 0.866f;

    /// <summary>How far chance moves the corners of the triangles, as a share of their sides, so that no grid shows.</summary>
    private const float Unevenness = 0.17f;

    /// <summary>Further than so many metres inside the border of the next layer, this layer is hidden and needs no triangles.</summary>
    private const float HiddenFrom = 0.7f;

    /// <summary>Metres. A side of a triangle is halved only if one of the <see cref="_fineLines"/> is nearer than this.</summary>
    private const float NearLine = 0.3f;

    /// <summary>Metres by which a fine line must bend along a side before the side is halved.</summary>
    private const float Bend = 0.1f;

    /// <summary>Metres; shorter sides of a triangle are not halved.</summary>
    private const float ShortestSide = 0.4f;

    private readonly Terrain _terrain;
    private readonly GroundRecipe _recipe;
    private readonly Paint[][] _paint;

    /// <summary>The waterline, painted rims, and the borders of paint that has an edge line. They must look round, so the triangles along them are cut smaller.</summary>
    private readonly Border[] _fineLines;
    private readonly Dictionary<string, MeshBuilder> _lands = [];
    private readonly List<Vector2> _rim = [];

    private TerrainMesher(Terrain terrain)
    {
        _terrain = terrain;
        _recipe = terrain.Recipe;
        _paint = [.. _recipe.Layers.Select((layer, index) => layer.Paint.Select(paint => new Paint(paint, terrain.Layers[index], terrain)).ToArray())];
        var lines = _paint.SelectMany(paints => paints).Where(paint => paint.IsRim || paint.Edge is not null).Select(paint => paint.Inside);
        _fineLines = _recipe.Layers is [{ Slope: > 0 }, ..] ? [new Border(terrain.Layers[0], 1, 0), .. lines] : [.. lines];
    }

    /// <summary>The meshes by the names of their lands; ground that belongs to no land comes under "".</summary>
    public static Dictionary<string, Mesh> Bake(Terrain terrain, ParallelOptions cores)
    {
        var rows = (int)(terrain.Recipe.Size / (terrain.Recipe.Cell * RowHeight));
        var strips = new TerrainMesher[Math.Clamp(rows / 4, 1, 32)];
        Parallel.For(0, strips.Length, cores, strip =>
        {
            var mesher = strips[strip] = new TerrainMesher(terrain);
            for (var row = rows * strip / strips.Length; row < rows * (strip + 1) / strips.Length; row++)
                mesher.AddRow(row);
        });
        return strips.SelectMany(strip => strip._lands).GroupBy(land => land.Key, land => land.Value)
            .ToDictionary(land => land.Key, land => MeshBuilder.Join("Ground " + land.Key, [.. land]));
    }

    private void AddRow(int row)
    {
        var columns = (int)(_recipe.Size / _recipe.Cell);
        for (var column = 0; column < columns; column++)
        {
            Vector2 a = Corner(row, column), b = Corner(row, column + 1), c = Corner(row + 1, column), d = Corner(row + 1, column + 1);
            if (_terrain.Layers.Length == 0 || IsOpenSea((a + d) / 2))
                continue;
            var owner = _terrain.Owner((a + d) / 2);
            if (!_lands.TryGetValue(owner, out var land))
                _lands.Add(owner, land = new MeshBuilder());
            var isEven = (row & 1) == 0;
            AddFine(land, a, c, isEven ? b : d);
            AddFine(land, isEven ? b : a, isEven ? c : d, isEven ? d : b);
        }
    }

    private Vector2 Corner(int row, int column)
    {
        var cell = _recipe.Cell;
        return new Vector2((column + (row & 1) * 0.5f) * cell, row * cell * RowHeight) + _recipe.Corner
            + new Vector2(Chance(new Vector2(column, row)), Chance(new Vector2(row + 0.5f, column))) * cell * Unevenness;
    }

    /// <summary>Whether a place is so far out that no ground is drawn there.</summary>
    private bool IsOpenSea(Vector2 place) => _recipe.Layers[0].Slope > 0 && _terrain.Shore(place) > Terrain.Depth / _recipe.Layers[0].Slope + 3 * _recipe.Cell;

    /// <summary>Adds a triangle, or a fan of smaller ones where a fine line bends. Without the fan a small pond would have straight banks.</summary>
    private void AddFine(MeshBuilder land, Vector2 a, Vector2 b, Vector2 c)
    {
        var middle = (a + b + c) / 3;
        _rim.Clear();
        if (IsNearFineLine(middle))
        {
            AddSide(a, b);
            AddSide(b, c);
            AddSide(c, a);
        }
        if (_rim.Count <= 3)
        {
            AddTriangle(land, a, b, c);
            return;
        }
        for (var i = 0; i < _rim.Count; i++)
            AddTriangle(land, middle, _rim[i], _rim[(i + 1) % _rim.Count]);
    }

    /// <summary>Adds a side to the rim of the fan, in halves where a fine line bends. Neighbours halve a common side in the same way, so no gap opens.</summary>
    private void AddSide(Vector2 from, Vector2 to)
    {
        if (!IsBent(from, to))
        {
            _rim.Add(from);
            return;
        }
        var half = (from + to) / 2;
        AddSide(from, half);
        AddSide(half, to);
    }

    private bool IsNearFineLine(Vector2 place)
    {
        foreach (ref readonly var line in _fineLines.AsSpan())
        {
            if (MathF.Abs(line.At(place)) < NearLine + _recipe.Cell * line.Field.Steepness)
                return true;
        }
        return false;
    }

    private bool IsBent(Vector2 from, Vector2 to)
    {
        if (Vector2.DistanceSquared(from, to) < ShortestSide * ShortestSide)
            return false;
        foreach (ref readonly var line in _fineLines.AsSpan())
        {
            var (start, half, end) = (line.At(from), line.At((from + to) / 2), line.At(to));
            if (MathF.Min(MathF.Abs(half), MathF.Min(MathF.Abs(start), MathF.Abs(end))) < NearLine && MathF.Abs((start + end) / 2 - half) > Bend)
                return true;
        }
        return false;
    }

    private void AddTriangle(MeshBuilder land, Vector2 a, Vector2 b, Vector2 c)
    {
        Span<Vector2> sheet = stackalloc Vector2[Border.MostCorners];
        var middle = (a + b + c) / 3;
        var radius = MathF.Max(Vector2.Distance(a, middle), MathF.Max(Vector2.Distance(b, middle), Vector2.Distance(c, middle)));
        for (var index = 0; index < _terrain.Layers.Length; index++)
        {
            var layer = _recipe.Layers[index];
            var border = new Border(_terrain.Layers[index], 1, layer.Slope > 0 ? -Terrain.Depth / layer.Slope : 0);
            var (isInside, isOutside) = border.Around(middle, radius);
            if (isOutside)
                continue;
            var count = 3;
            if (isInside)
            {
                (sheet[0], sheet[1], sheet[2]) = (a, b, c);
            }
            else
            {
                count = border.Cut([a, b, c], sheet, out var edge);
                if (count < 3)
                    continue;
                if (edge is var (from, to) && layer.Slope <= 0)
                    TerrainSide.Add(land, _terrain, index, from, to);
            }
            if (index + 1 == _terrain.Layers.Length || !IsHidden(_terrain.Layers[index + 1], sheet[..count]))
                AddPainted(land, index, sheet, count, middle, radius);
        }
    }

    private static bool IsHidden(AreaField nextLayer, ReadOnlySpan<Vector2> sheet)
    {
        foreach (var corner in sheet)
        {
            if (nextLayer.At(corner) > -HiddenFrom)
                return false;
        }
        return true;
    }

    /// <summary>Each paint takes its part of the sheet; the layer's own colour gets the rest.</summary>
    private void AddPainted(MeshBuilder land, int index, Span<Vector2> sheet, int count, Vector2 middle, float radius)
    {
        Span<Vector2> piece = stackalloc Vector2[Border.MostCorners], rest = stackalloc Vector2[Border.MostCorners];
        foreach (var paint in _paint[index])
        {
            if (!TakeOut(paint.Inside, paint.Color, sheet, piece, rest))
                return;
            if (paint.Edge is { } line && !TakeOut(paint.Inside.Grow(paint.EdgeWidth), line, sheet, piece, rest))
                return;
        }
        AddSheet(land, _recipe.Layers[index].Color, index, sheet[..count]);

        bool TakeOut(Border area, Color color, Span<Vector2> from, Span<Vector2> taken, Span<Vector2> left)
        {
            var (isInside, isOutside) = area.Around(middle, radius);
            if (isOutside)
                return true;
            if (isInside)
            {
                AddSheet(land, color, index, from[..count]);
                return false;
            }
            AddSheet(land, color, index, taken[..area.Cut(from[..count], taken, out _)]);
            count = area.Inverse.Cut(from[..count], left, out _);
            left[..count].CopyTo(from);
            return count >= 3;
        }
    }

    private void AddSheet(MeshBuilder land, Color color, int index, ReadOnlySpan<Vector2> corners)
    {
        if (corners.Length < 3)
            return;
        Span<Vector3> points = stackalloc Vector3[corners.Length];
        for (var i = 0; i < corners.Length; i++)
            points[i] = new Vector3(corners[i].X, _terrain.LayerHeight(index, corners[i]), corners[i].Y);
        AddPolygon(land, points, color, 1 + 0.018f * Chance(corners[0]));
    }

    /// <summary>Adds a flat polygon. If it looks up, it takes its ambient light from the ground map.</summary>
    internal static void AddPolygon(MeshBuilder land, ReadOnlySpan<Vector3> points, Color color, float shade)
    {
        // The normal comes from all corners: the first three may lie almost in a line, and would tilt the whole polygon.
        var area = Vector3.Zero;
        for (var i = 2; i < points.Length; i++)
            area += Vector3.Cross(points[i - 1] - points[0], points[i] - points[0]);
        var normal = Vectors.Direction(area);
        if (normal == Vector3.Zero)
            return;
        var first = land.Vertices.Count;
        foreach (var point in points)
        {
            land.Vertices.Add(new MeshVertex
            {
                Position = point,
                Normal = normal,
                Color = new Color(color.R * shade, color.G * shade, color.B * shade),
                Ground = 255,
            });
        }
        land.Fan(first);
    }

    /// <summary>A number from -1 to 1 that is always the same for a place.</summary>
    internal static float Chance(Vector2 place)
    {
        var value = MathF.Sin(MathF.Round(place.X * 50) * 12.9898f + MathF.Round(place.Y * 50) * 78.233f) * 43758.547f;
        return (value - MathF.Floor(value)) * 2 - 1;
    }

    /// <summary>A paint and the border inside which it lies. Paint without a shape of its own covers the rim of the layer.</summary>
    private sealed class Paint(GroundPaint paint, AreaField layer, Terrain terrain)
    {
        public readonly Border Inside = paint.Shape.Count > 0 ? new Border(terrain.Painted[paint], 1, 0) : new Border(layer, -1, -paint.Border);
        public readonly bool IsRim = paint.Shape.Count == 0;
        public readonly Color Color = paint.Color;
        public readonly Color? Edge = paint.Edge;
        public readonly float EdgeWidth = paint.EdgeWidth;
    }
}
