using System.Numerics;
using System.Runtime.Intrinsics;

namespace Tidemark.Desktop.Rendering;

/// <summary>Puts the corners of a mesh into the world and colours them, as the shaders would do. This works only if <see cref="MeshInstance.IsSimple"/> is true.</summary>
/// <param name="viewer">The place of the viewer with w = 1, or the direction towards him with w = 0. If all four numbers are 0, every face counts as seen.</param>
internal struct MeshPlacer(in MeshInstance copy, Vector4 viewer)
{
    private readonly Matrix4x4 _place = copy.ToWorld();
    private readonly Vector4 _viewer = IntoMesh(viewer, copy.ToWorld());
    private readonly Color32 _tint = copy.Tint;
    private readonly byte _glow = copy.Surface.R;
    private readonly byte _ahead = (byte)(int)MathF.Round(copy.Own / MathF.Tau * 256);
    private MeshVertex _last, _placed;

    /// <param name="a">The first corner of a triangle, in the space of the mesh.</param>
    public readonly bool IsSeen(Vector3 a, Vector3 b, Vector3 c) => Vector3.Dot(Vector3.Cross(b - a, c - a), _viewer.AsVector3() - a * _viewer.W) >= 0;

    public MeshVertex Place(in MeshVertex vertex)
    {
        var corner = vertex;
        corner.Position = Vector3.Transform(vertex.Position, _place);
        // The corners of one face follow each other, so the last normal often fits again.
        if ((_last.NormalX, _last.NormalY, _last.NormalZ) == (vertex.NormalX, vertex.NormalY, vertex.NormalZ))
            (corner.NormalX, corner.NormalY, corner.NormalZ) = (_placed.NormalX, _placed.NormalY, _placed.NormalZ);
        else
            corner.Normal = Vectors.Direction(Vector3.TransformNormal(vertex.Normal, _place));
        if (vertex.Sway > 0)
            corner.Ground = _ahead;
        if ((_tint.R & _tint.G & _tint.B) != byte.MaxValue)
            corner.Color = new Color32(Share(vertex.Color.R, _tint.R), Share(vertex.Color.G, _tint.G), Share(vertex.Color.B, _tint.B), vertex.Color.A);
        corner.Glow = Math.Max(vertex.Glow, _glow);
        (_last, _placed) = (vertex, corner);
        return corner;
    }

    /// <summary>The viewer in the space of the mesh; zero if the mesh is mirrored.</summary>
    private static Vector4 IntoMesh(Vector4 viewer, in Matrix4x4 place) =>
        viewer != default && place.GetDeterminant() > 0 && Matrix4x4.Invert(place, out var back) ? Vector4.Transform(viewer, back) : default;

    private static byte Share(byte one, byte other) => (byte)((one * other + byte.MaxValue / 2) / byte.MaxValue);
}
