using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Engine;

/// <summary>Merges corners of a model. The simpler shape casts nearly the same shadow.</summary>
internal sealed class ShadowShape
{
    /// <summary>Metres by which faces may move. The soft edge of a shadow hides it.</summary>
    private const float Blur = 0.06f;

    /// <summary>Faces that look further down than this cast no shadow: the faces above them do.</summary>
    private const float Underside = -0.7f;

    private const uint Gone = uint.MaxValue;

    private readonly List<MeshVertex> _vertices;

    /// <summary>Three corners for each triangle. Vertices on the same joint and at the same place share one corner.</summary>
    private readonly uint[] _corners;
    private readonly Dictionary<uint, Corner> _known = [];

    private ShadowShape(List<MeshVertex> vertices, List<uint> indices)
    {
        _vertices = vertices;
        _corners = new uint[indices.Count];
        var places = new Dictionary<(Vector3, byte), uint>(vertices.Count / 3);
        for (var i = 0; i < indices.Count; i++)
        {
            var vertex = vertices[(int)indices[i]];
            ref var first = ref CollectionsMarshal.GetValueRefOrAddDefault(places, (vertex.Position, vertex.Joint), out var isKnown);
            _corners[i] = isKnown ? first : first = indices[i];
        }
        var edges = new Dictionary<(uint, uint), int>(indices.Count);
        for (var i = 0; i < _corners.Length; i++)
        {
            ref var corner = ref CollectionsMarshal.GetValueRefOrAddDefault(_known, _corners[i], out _);
            corner ??= new Corner();
            corner.Faces.Add(i / 3 * 3);
            corner.Touch(PlaneOf(vertices[(int)indices[i]].Normal, _corners[i]));
            CollectionsMarshal.GetValueRefOrAddDefault(edges, EdgeAt(i), out _)++;
        }
        // The edges of a hole, where a hidden face was taken away, have to stay.
        for (var i = 0; i < _corners.Length; i++)
        {
            if (edges[EdgeAt(i)] > 1)
                continue;
            var (from, to) = (_corners[i], _corners[Next(i)]);
            var border = PlaneOf(Vectors.Direction(Vector3.Cross(_vertices[(int)to].Position - _vertices[(int)from].Position, vertices[(int)indices[i]].Normal)), from);
            _known[from].Touch(border);
            _known[to].Touch(border);
        }
    }

    /// <summary>What is known of a corner until it is moved onto another one.</summary>
    private sealed class Corner
    {
        public List<int> Faces { get; } = [];

        /// <summary>The corner may move only to places near all these planes.</summary>
        public List<Vector4> Planes { get; } = [];

        public void Touch(Vector4 plane)
        {
            if (!Planes.Exists(known => Vector4.DistanceSquared(known, plane) < 1e-4f))
                Planes.Add(plane);
        }
    }

    /// <returns>Three vertices for each triangle.</returns>
    public static uint[] Find(List<MeshVertex> vertices, List<uint> indices)
    {
        var shape = new ShadowShape(vertices, indices);
        // Corners that hardly change the shape go first.
        foreach (var share in (ReadOnlySpan<float>)[0.1f, 0.5f, 1])
            shape.Simplify(Blur * share);
        return shape.Collect();
    }

    private static int Next(int corner) => corner % 3 == 2 ? corner - 2 : corner + 1;

    private (uint, uint) EdgeAt(int corner) => (Math.Min(_corners[corner], _corners[Next(corner)]), Math.Max(_corners[corner], _corners[Next(corner)]));

    private Vector4 PlaneOf(Vector3 normal, uint vertex) => new(normal, -Vector3.Dot(normal, _vertices[(int)vertex].Position));

    private void Simplify(float most)
    {
        for (var i = 0; i < _corners.Length; i++)
        {
            var (one, other) = (_corners[i], _corners[Next(i)]);
            if (one == Gone)
                continue;
            if (MayMove(one, other, most))
                Move(one, other);
            else if (MayMove(other, one, most))
                Move(other, one);
        }
    }

    private bool MayMove(uint from, uint to, float most)
    {
        var (place, sum) = (new Vector4(_vertices[(int)to].Position, 1), 0f);
        foreach (var plane in CollectionsMarshal.AsSpan(_known[from].Planes))
        {
            var distance = Vector4.Dot(plane, place);
            sum += distance * distance;
        }
        return sum < most * most;
    }

    private void Move(uint from, uint to)
    {
        var (old, corner) = (_known[from], _known[to]);
        foreach (var face in old.Faces)
        {
            var triangle = _corners.AsSpan(face, 3);
            if (triangle.Contains(to))
            {
                triangle.Fill(Gone);
            }
            else if (triangle[0] != Gone)
            {
                triangle.Replace(from, to);
                corner.Faces.Add(face);
            }
        }
        old.Planes.ForEach(corner.Touch);
    }

    private uint[] Collect()
    {
        var found = new List<uint>(_corners.Length);
        for (var i = 0; i < _corners.Length; i += 3)
        {
            if (_corners[i] == Gone)
                continue;
            Vector3 a = _vertices[(int)_corners[i]].Position, b = _vertices[(int)_corners[i + 1]].Position, c = _vertices[(int)_corners[i + 2]].Position;
            if (Vectors.Direction(Vector3.Cross(b - a, c - a)).Y > Underside)
                found.AddRange(_corners.AsSpan(i, 3));
        }
        return [.. found];
    }
}
