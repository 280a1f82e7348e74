namespace Tidemark.Game;

/// <summary>A part of a room's floor or walls. Its model changes when the player chooses another floor or other walls.</summary>
public sealed class HomePlaceholder : Component
{
    private Model Model => field ??= GetComponent<Model>()!;

    public void SetRenderData(ModelRecipe mesh, Material material)
    {
        Model.Shape = mesh;
        Model.Materials.Replace(material);
    }
}
