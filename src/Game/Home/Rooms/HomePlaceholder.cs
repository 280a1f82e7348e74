namespace Tidemark.Game;

/// <summary>A part of a room that takes the look of a floor or of walls.</summary>
public sealed class HomePlaceholder : Component
{
    private Model Model => field ??= GetComponent<Model>()!;

    public void Show(ModelRecipe shape, Material material)
    {
        Model.Shape = shape;
        Model.Materials.Replace(material);
    }
}
