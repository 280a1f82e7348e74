namespace Tidemark.Engine;

/// <summary>A square picture, on a widget or in the world. It shows a drawn sign or a model.</summary>
[ContentFile("sprite")]
public sealed class Sprite
{
    /// <summary>Signs are drawn on a square of this many units, counted from the upper left corner.</summary>
    public const int Side = 64;

    [Authored] private List<SignPath> _paths = [];
    [Authored] private ModelRecipe? _model;

    /// <summary>The lines and areas of a sign, each drawn over the last.</summary>
    public IReadOnlyList<SignPath> Paths => _paths;

    /// <summary>The model that the sprite shows; null for a sign.</summary>
    public ModelRecipe? Model => _model;
}
