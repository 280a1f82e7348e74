using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The ground of a level: its layers from the beach up, and the lands that can rise from the sea.</summary>
[ContentFile("ground")]
public sealed class GroundRecipe : IContentAsset
{
    private Terrain? _whole;
    private GroundTables? _tables;

    /// <summary>The side of the square that is drawn, in metres.</summary>
    [field: Authored] public float Size { get; private set; } = 72;

    /// <summary>The middle of the square on the map.</summary>
    [field: Authored] public Vector2 Center { get; private set; }

    /// <summary>Metres along a side of the triangles.</summary>
    [field: Authored] public float Cell { get; private set; } = 0.85f;

    /// <summary>The height of the water. The ground on which people walk lies at about 0.</summary>
    [field: Authored] public float Sea { get; private set; } = -0.7f;

    /// <summary>Metres that people walk into the water from the waterline of a beach. A negative number keeps their feet out of the foam.</summary>
    [field: Authored] public float Wading { get; private set; } = -0.4f;

    /// <summary>Pieces of land by name. A layer without a shape of its own covers all pieces that have risen.</summary>
    [field: Authored] public Dictionary<string, List<GroundShape>> Lands { get; private set; } = [];

    /// <summary>The layers from the bottom up.</summary>
    [field: Authored] public List<GroundLayer> Layers { get; private set; } = [];
    [field: Authored] public List<GroundScatter> Scatter { get; private set; } = [];

    /// <summary>The south-western corner of the square.</summary>
    internal Vector2 Corner => Center - new Vector2(Size / 2);

    /// <summary>The ground with all lands risen.</summary>
    internal Terrain Whole => _whole ??= new Terrain(this);

    /// <summary>The heights as tables, one for each set of risen lands.</summary>
    internal GroundTables Tables => LazyInitializer.EnsureInitialized(ref _tables, () => new GroundTables(this));

    void IContentAsset.Prepare() => _ = Tables.Whole;

    void IContentAsset.OnLoaded(string name)
    {
        foreach (var scatter in Scatter)
        {
            if (!Layers.Exists(layer => layer.Name == scatter.Layer))
                throw new FormatException($"There is no layer '{scatter.Layer}'.{Suggestion.For(scatter.Layer, Layers.Select(layer => layer.Name))}");
        }
    }
}
