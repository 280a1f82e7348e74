using System.Numerics;

namespace Tidemark.Engine;

/// <summary>
/// A part of a model: a solid, an included model or only a group, with its places, colours and surface. Parts inside it inherit colour, tint,
/// sway and glow.
/// </summary>
public sealed class ModelPart
{
    /// <summary>Makes the part a joint of this name, which turns about the part's place.</summary>
    [field: Authored] public string? Joint { get; private set; }

    /// <summary>Hangs the part on a joint of the parts before it, also of an included model; its place counts from the joint.</summary>
    [field: Authored] public string? On { get; private set; }

    /// <summary>The places of the part; at each of them stands a copy.</summary>
    [field: Authored] public List<Vector3> At { get; private set; } = [Vector3.Zero];

    /// <summary>Degrees about x, y and z.</summary>
    [field: Authored] public Vector3 Turn { get; private set; }
    [field: Authored] public Vector3 Scale { get; private set; } = Vector3.One;

    /// <summary>The colour of the part, or two colours that pass into each other from the bottom to the top of each solid.</summary>
    [field: Authored] public List<Color>? Color { get; private set; }

    /// <summary>The colour of faces that look up: moss, snow, a lighter rim.</summary>
    [field: Authored] public Color? Top { get; private set; }

    /// <summary>How much the shade differs from face to face.</summary>
    [field: Authored] public float? Tint { get; private set; }

    /// <summary>The random bumps: metres by which corners are moved at most.</summary>
    [field: Authored] public float Jitter { get; private set; }

    /// <summary>How far the wind moves the part, from 0 to 1; less near the ground.</summary>
    [field: Authored] public float? Sway { get; private set; }

    /// <summary>How much the part shines by itself, from 0 to 1.</summary>
    [field: Authored] public float? Glow { get; private set; }

    /// <summary>Adds the left half: a copy across x in which joints named <c>.r</c> are called <c>.l</c>.</summary>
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

    /// <summary>The solid that the part is made of; none for a group.</summary>
    public Solid? Solid => Box ?? Cylinder ?? Lathe ?? Ball ?? Extrude ?? (Solid?)Tube;
}
