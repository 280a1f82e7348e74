using System.Numerics;

namespace Tidemark.Desktop.Rendering;

/// <summary>A few triangles that are drawn early, so that the shaders for things that stand, sway and walk are ready in time.</summary>
internal static class SamplePicture
{
    public static CameraPicture Create()
    {
        var picture = new CameraPicture { Target = new RenderTexture(1, 1), Clear = ClearMode.Color, Casters = [.. CreateThings(false, Surface.Solid)] };
        picture.Meshes.AddRange(picture.Casters);
        return picture;
    }

    /// <summary>Things that may come later in the game, such as outlines and things in the water.</summary>
    public static IEnumerable<DrawnItem> CreateLater()
    {
        var spots = new DrawnSwarm();
        spots.Add(new DrawnSwarm.Member(Vector3.Zero, Vector3.Zero, Quaternion.Identity, 1, new Color32(255, 255, 255)));
        return [.. CreateHiding(), .. CreateThings(true, Surface.Solid, Surface.Outline), .. CreateThings(true, Surface.Clear, Surface.Outline),
            .. CreateThings(false, Surface.Solid), .. CreateThings(false, Surface.Solid).Select(Drown), .. CreateThings(true, Surface.Solid, Surface.Outline).Select(Drown), spots];
    }

    /// <summary>The outline of a thing, without the thing itself.</summary>
    public static DrawnMesh CreateOutline(bool walks, bool sways, bool shinesThrough)
    {
        var outline = CreateTriangle(shinesThrough, [Surface.Outline], sway: (byte)(sways ? 1 : 0));
        if (walks)
            outline.Pose([Matrix4x4.Identity], 0);
        return outline;
    }

    /// <summary>A figure behind a wall. Without the wall, the figure would not be drawn as a hidden one.</summary>
    public static IEnumerable<DrawnMesh> CreateHiding()
    {
        var wall = CreateTriangle(false, [Surface.Solid], sway: 0);
        wall.MoveTo(Matrix4x4.CreateTranslation(-0.5f, -0.5f, 0) * Matrix4x4.CreateFromYawPitchRoll(1, 1, 1) * Matrix4x4.CreateScale(1000) * Matrix4x4.CreateTranslation(0, 50, 0), 0);
        return [wall, CreateOutline(walks: true, sways: false, shinesThrough: true)];
    }

    private static DrawnMesh Drown(DrawnMesh thing)
    {
        thing.MoveTo(Matrix4x4.CreateTranslation(0, -9, 0), 0);
        return thing;
    }

    /// <param name="shinesThrough">Whether the things are seen through whatever hides them.</param>
    private static IEnumerable<DrawnMesh> CreateThings(bool shinesThrough, params Surface[] surfaces)
    {
        var walker = CreateTriangle(shinesThrough, surfaces, sway: 0);
        walker.Pose([Matrix4x4.Identity], 0);
        return [walker, CreateTriangle(shinesThrough, surfaces, sway: 0), CreateTriangle(shinesThrough, surfaces, sway: 1)];
    }

    private static DrawnMesh CreateTriangle(bool shinesThrough, Surface[] surfaces, byte sway)
    {
        var corners = Array.ConvertAll([Vector3.Zero, Vector3.UnitY, Vector3.UnitX], place => new MeshVertex { Position = place, Sway = sway });
        var slots = Array.ConvertAll(surfaces, surface => new DrawnSlot { Material = new Material { Surface = surface } });
        // The triangle has two sides, so that it is seen from anywhere.
        var thing = new DrawnMesh { Mesh = new Mesh("Sample", corners, [0, 1, 2, 0, 2, 1]), Slots = slots, ShinesThrough = shinesThrough };
        thing.MoveTo(Matrix4x4.Identity, 0);
        return thing;
    }
}
