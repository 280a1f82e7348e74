using System.Numerics;

namespace Tidemark.Desktop.Rendering;

/// <summary>A picture of a few triangles that needs the shaders for things that stand, sway and walk.</summary>
internal static class SamplePicture
{
    public static CameraPicture Of(Surface surface)
    {
        var walker = Triangle(surface, sway: 0);
        walker.Pose([Matrix4x4.Identity], 0);
        DrawnMesh[] things = [Triangle(surface, sway: 0), Triangle(surface, sway: 1), walker];
        var picture = new CameraPicture { Target = new RenderTexture(1, 1), Clear = ClearMode.Color, Casters = things };
        picture.Meshes.AddRange(things);
        return picture;
    }

    private static DrawnMesh Triangle(Surface surface, byte sway)
    {
        var corners = Array.ConvertAll([Vector3.Zero, Vector3.UnitY, Vector3.UnitX], place => new MeshVertex { Position = place, Sway = sway });
        var thing = new DrawnMesh { Mesh = new Mesh("Sample", corners, [0, 1, 2]), Slots = [new DrawnSlot { Material = new Material { Surface = surface } }] };
        thing.MoveTo(Matrix4x4.Identity, 0);
        return thing;
    }
}
