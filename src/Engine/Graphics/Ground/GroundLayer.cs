namespace Tidemark.Engine;

/// <summary>A sheet of ground, such as the beach.</summary>
public sealed class GroundLayer : GroundArea
{
    [field: Authored] public string Name { get; private set; } = "";
    [field: Authored] public float Height { get; private set; }

    /// <summary>How steeply the layer comes out of the sea: the height that it gains in a metre. At 0 it has a side instead.</summary>
    [field: Authored] public float Slope { get; private set; }

    [field: Authored] public Color Color { get; private set; } = Color.White;

    /// <summary>The colour of the side; if none is given, the layer's own colour.</summary>
    [field: Authored] public Color? Side { get; private set; }

    /// <summary>The colour of a cliff's overhanging rim; none for a low step.</summary>
    [field: Authored] public Color? Lip { get; private set; }

    /// <summary>Metres by which the foot of the side stands further out than its rim.</summary>
    [field: Authored] public float Lean { get; private set; } = 0.05f;

    [field: Authored] public List<GroundPaint> Paint { get; private set; } = [];
}
