namespace Tidemark.Engine;

/// <summary>
/// A square picture, on a widget or in the world. Its name stands for a drawn sign or, where there is none, for the model of that name.
/// Most signs are white and take the colour of the widget.
/// </summary>
[ContentFile("sprite")]
public sealed class Sprite
{
    /// <summary>Signs are drawn on a square of this many units, from the upper left corner.</summary>
    public const int Side = 64;

    [Authored] private List<SignPath> _paths = [];
    [Authored] private ModelRecipe? _model;

    /// <summary>The lines and areas of a sign, each drawn over the last.</summary>
    public IReadOnlyList<SignPath> Paths => _paths;

    /// <summary>The model whose picture the sprite is; none for a sign.</summary>
    public ModelRecipe? Model => _model;
}
