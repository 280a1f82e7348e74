using System.Numerics;

namespace Tidemark.Engine;

/// <summary>What one camera sees. The things in it still belong to the world, so the next tick changes them.</summary>
public sealed class CameraPicture
{
    public long Tick { get; set; }

    /// <summary>Seconds that the world has run, without pauses, for what moves by itself: the sea, the wind.</summary>
    public double Time { get; set; }

    /// <summary>From the camera's space into the world, now and one tick before.</summary>
    public Matrix4x4 Now { get; set; } = Matrix4x4.Identity;
    public Matrix4x4 Before { get; set; } = Matrix4x4.Identity;

    /// <summary>From the camera's space to the picture, whose depth runs from 0 to 1.</summary>
    public Matrix4x4 Projection { get; set; } = Matrix4x4.Identity;

    public ClearMode Clear { get; set; }
    public Color Background { get; set; } = Color.Black;
    public bool HasFog { get; set; } = true;

    /// <summary>Light, air and water. While they change, <see cref="LevelBefore"/> is mixed in, until <see cref="LevelShare"/> is 1.</summary>
    public LevelLook Level { get; set; } = new();
    public LevelLook? LevelBefore { get; set; }
    public float LevelShare { get; set; } = 1;

    /// <summary>The map of the ground. While it changes, <see cref="GroundBefore"/> is mixed in, until <see cref="GroundShare"/> is 1.</summary>
    public GroundMap? Ground { get; set; }
    public GroundMap? GroundBefore { get; set; }
    public float GroundShare { get; set; } = 1;

    /// <summary>The wave that runs over the island while land rises or a garden grows; null at other times.</summary>
    public GroundWave? Wave { get; set; }

    public List<LampLight> Lamps { get; } = [];

    /// <summary>Values that belong to no single material, such as where somebody walks through the grass.</summary>
    public IReadOnlyDictionary<PropertyId, Vector4[]> Globals { get; set; } = new Dictionary<PropertyId, Vector4[]>();

    /// <summary>The texture to draw into; none for the window.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>The layers that the camera shows, one bit for each.</summary>
    public int Layers { get; set; } = ~0;

    /// <summary>The meshes in sight of the camera.</summary>
    public List<DrawnMesh> Meshes { get; } = [];

    /// <summary>All meshes that renderers show, even those that the camera does not see: their shadows may fall into the picture. None for a picture without shadows.</summary>
    public IReadOnlyList<DrawnMesh> Casters { get; set; } = [];

    /// <summary>Sprites and texts in the world.</summary>
    public List<DrawnSheet> Sheets { get; } = [];

    public List<DrawnSwarm> Swarms { get; } = [];
    public List<DrawnRibbon> Ribbons { get; } = [];

    /// <summary>From back to front.</summary>
    public List<DrawnCanvas> Canvases { get; } = [];

    internal void Reset()
    {
        Meshes.Clear();
        Sheets.Clear();
        Swarms.Clear();
        Ribbons.Clear();
        Canvases.Clear();
        Lamps.Clear();
        (Casters, LevelBefore, LevelShare) = ([], null, 1);
    }
}
