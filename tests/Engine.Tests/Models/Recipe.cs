namespace Tidemark.Engine.Tests.Models;

internal static class Recipe
{
    public static Mesh Bake(string text)
    {
        var content = new ContentLibrary();
        content.AddText("Test.model.yaml", text);
        return content.Find<ModelRecipe>("Test")!.PlainMesh;
    }
}
