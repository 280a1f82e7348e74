using System.Numerics;

namespace Tidemark.Desktop.Rendering;

/// <summary>A few triangles that need the shaders for things that stand, sway and walk.</summary>
internal static class SamplePicture
{
    /// <summary>A picture of solid things alone.</summary>
    public static CameraPicture Create()
    {
        var picture = new CameraPicture { Target = new RenderTexture(1, 1), Clear = ClearMode.Color, Casters = CreateThings(Surface.Solid) };
        picture.Meshes.AddRange(picture.Casters);
        return picture;
    }

    /// <summary>Adds what may come later to a picture: ghosts, outlines, what shines through others, and soft spots.</summary>
    public static void AddTo(CameraPicture picture)
    {
        picture.Meshes.AddRange([.. CreateThings(Surface.Clear, Surface.Outline), .. CreateThings(Surface.Solid, Surface.Outline)]);
        var spots = new DrawnSwarm();
        spots.Add(new DrawnSwarm.Member(Vector3.Zero, Vector3.Zero, Quaternion.Identity, 1, new Color32(255, 255, 255)));
        picture.Swarms.Add(spots);
    }

    private static DrawnMesh[] CreateThings(params Surface[] surfaces)
    {
        var walker = CreateTriangle(surfaces, sway: 0);
        walker.Pose([Matrix4x4.Identity], 0);
        return [CreateTriangle(surfaces, sway: 0), CreateTriangle(surfaces, sway: 1), walker];
    }

    private static DrawnMesh CreateTriangle(Surface[] surfaces, byte sway)
    {
        var corners = Array.ConvertAll([Vector3.Zero, Vector3.UnitY, Vector3.UnitX], place => new MeshVertex { Position = place, Sway = sway });
        var slots = Array.ConvertAll(surfaces, surface => new DrawnSlot { Material = new Material { Surface = surface } });
        // Seen from both sides, so that nobody leaves it out.
        var thing = new DrawnMesh { Mesh = new Mesh("Sample", corners, [0, 1, 2, 0, 2, 1]), Slots = slots, ShinesThrough = true };
        thing.MoveTo(Matrix4x4.Identity, 0);
        return thing;
    }
}
