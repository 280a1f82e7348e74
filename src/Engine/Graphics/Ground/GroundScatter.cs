namespace Tidemark.Engine;

/// <summary>Small models strewn over a layer, clear of paths and of everything that stands there.</summary>
public sealed class GroundScatter
{
    /// <summary>The models, of which chance picks one each time. List a model twice to see it more often.</summary>
    [field: Authored] public List<ModelRecipe> Models { get; private set; } = [];

    [field: Authored] public string Layer { get; private set; } = "";

    /// <summary>The beds and thickets in which the models stand. If there are none, they stand anywhere on the layer.</summary>
    [field: Authored] public List<GroundShape> Shape { get; private set; } = [];

    /// <summary>The most models that there are once all lands have risen.</summary>
    [field: Authored] public int Count { get; private set; }

    /// <summary>The most models that stand close together in a group.</summary>
    [field: Authored] public int Together { get; private set; } = 1;

    /// <summary>Metres that the models keep from the layer's border.</summary>
    [field: Authored] public float Margin { get; private set; } = 0.45f;
    [field: Authored] public int Seed { get; private set; } = 1;
    [field: Authored] public MinMax Scale { get; private set; } = new(0.8f, 1.2f);
}
