namespace Tidemark.Engine.Tests.Models;

public sealed class HiddenFaceTests
{
    private const int Box = 12;                     // triangles

    [Theory]
    [InlineData("{ box: 0.2, at: 0 0.6 0 }", 0)]
    [InlineData("{ joint: drawer, box: 0.2, at: 0 0.6 0 }", Box)]
    [InlineData("{ box: 0.1, at: 0.2 0.6 0 }", Box - 2)]
    [InlineData("{ box: 0.1, at: 0.5 0.5 0 }", Box)]
    public void OnlyWhatLiesInsideForGoodIsLeftOut(string part, int left)
    {
        var content = new ContentLibrary();
        content.AddText("Chest.model.yaml", $"parts: [{{ box: 0.4, at: 0 0.5 0 }}, {part}]");
        var mesh = content.Find<ModelRecipe>("Chest")!.ShadedMesh(new BakeCache());
        Assert.Equal(Box + left, mesh.Indices.Length / 3);
    }
}
