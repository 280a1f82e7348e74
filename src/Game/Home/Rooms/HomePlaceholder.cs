namespace Tidemark.Game;

/// <summary>A part of a room that takes the look of a floor or of walls.</summary>
public sealed class HomePlaceholder : Component
{
    private Model Model => field ??= GetComponent<Model>()!;

    public void SetRenderData(ModelRecipe mesh, Material material)
    {
        Model.Shape = mesh;
        Model.Materials.Replace(material);
    }
}
