namespace Tidemark.Engine;

/// <summary>A colour on part of a layer: on an area such as a path, or on the layer's rim.</summary>
public sealed class GroundPaint : GroundArea
{
    [field: Authored] public Color Color { get; private set; } = Color.White;

    /// <summary>Metres: without a shape, the paint covers a rim of this width along the layer's border. On a beach, it also covers the ground under the sea.</summary>
    [field: Authored] public float Border { get; private set; }

    /// <summary>Whether plants may grow on paint that has a shape. A path stays clear.</summary>
    [field: Authored] public bool IsOvergrown { get; private set; }

    /// <summary>The colour of a thin line around the paint; none for no line.</summary>
    [field: Authored] public Color? Edge { get; private set; }
    [field: Authored] public float EdgeWidth { get; private set; } = 0.13f;
}
