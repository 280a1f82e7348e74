using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A part of a model: a solid, another model or a group of parts. Inner parts inherit colour, tint, sway and glow.</summary>
public sealed class ModelPart
{
    /// <summary>Makes the part a joint of this name, which turns about the part's place.</summary>
    [field: Authored] public string? Joint { get; private set; }

    /// <summary>The name of an earlier joint on which the part hangs. The part's place counts from the joint.</summary>
    [field: Authored] public string? On { get; private set; }

    /// <summary>The places of the part. A copy stands at each of them.</summary>
    [field: Authored] public List<Vector3> At { get; private set; } = [Vector3.Zero];

    /// <summary>Degrees about x, y and z.</summary>
    [field: Authored] public Vector3 Turn { get; private set; }
    [field: Authored] public Vector3 Scale { get; private set; } = Vector3.One;

    /// <summary>One colour, or two that blend from the bottom to the top of each solid.</summary>
    [field: Authored] public List<Color>? Color { get; private set; }

    /// <summary>The colour of faces that look up, such as moss on a rock.</summary>
    [field: Authored] public Color? Top { get; private set; }

    /// <summary>How much the brightness differs from face to face, as a share.</summary>
    [field: Authored] public float? Tint { get; private set; }

    /// <summary>About how many metres the corners are moved at random, for bumps.</summary>
    [field: Authored] public float Jitter { get; private set; }

    /// <summary>How far the wind moves the part, from 0 to 1; less near the ground.</summary>
    [field: Authored] public float? Sway { get; private set; }

    /// <summary>How much the part shines by itself, from 0 to 1.</summary>
    [field: Authored] public float? Glow { get; private set; }

    /// <summary>Adds a mirrored copy at -x, in which left and right joints swap their names.</summary>
    [field: Authored] public bool Mirror { get; private set; }

    [field: Authored] public PartCopies? Repeat { get; private set; }
    [field: Authored] public List<ModelPart> Parts { get; private set; } = [];

    [field: Authored] public ModelRecipe? Model { get; private set; }
    [field: Authored] public BoxSolid? Box { get; private set; }
    [field: Authored] public CylinderSolid? Cylinder { get; private set; }
    [field: Authored] public LatheSolid? Lathe { get; private set; }
    [field: Authored] public BallSolid? Ball { get; private set; }
    [field: Authored] public ExtrudedSolid? Extrude { get; private set; }
    [field: Authored] public TubeSolid? Tube { get; private set; }

    /// <summary>The solid that the part is made of, if any.</summary>
    public Solid? Solid => Box ?? Cylinder ?? Lathe ?? Ball ?? Extrude ?? (Solid?)Tube;
}
