namespace Tidemark.Engine;

/// <summary>A colour on part of a layer: on an area such as a path, or on the layer's rim.</summary>
public sealed class GroundPaint : GroundArea
{
    [field: Authored] public Color Color { get; private set; } = Color.White;

    /// <summary>The width of the rim that is painted instead of an area.</summary>
    [field: Authored] public float Border { get; private set; }

    /// <summary>Whether plants are strewn over the area too, as over darker grass; a path stays clear.</summary>
    [field: Authored] public bool IsOvergrown { get; private set; }

    /// <summary>A thin line around the area.</summary>
    [field: Authored] public Color? Edge { get; private set; }
    [field: Authored] public float EdgeWidth { get; private set; } = 0.13f;
}
