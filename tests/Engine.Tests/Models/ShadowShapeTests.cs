using System.Numerics;

namespace Tidemark.Engine.Tests.Models;

public sealed class ShadowShapeTests
{
    private const float Step = 0.07f;               // metres, a little more than a shadow may differ

    [Theory]
    [InlineData("{ ball: { radius: 0.4, detail: 2 }, at: 0 1 0 }, { box: 0.05, at: 0 1 0.4 }, { cylinder: { radius: 0.2, height: 0.8, sides: 12 } }")]
    [InlineData("{ box: 1 0.04 1, at: 0 0.5 0, parts: [{ box: 0.1 0.5 0.1, at: [0.4 -0.25 0.4, -0.4 -0.25 0.4, 0.4 -0.25 -0.4, -0.4 -0.25 -0.4] }] }")]
    public void FewerTrianglesCastTheSameShadow(string parts)
    {
        var content = new ContentLibrary();
        content.AddText("Model.model.yaml", $"parts: [{parts}]");
        var mesh = content.Find<ModelRecipe>("Model")!.ShadedMesh(new BakeCache());
        Assert.InRange(mesh.Shadow.Length, 1, mesh.Indices.Length * 0.8);

        var (whole, fewer) = (new ShadeTree([.. mesh.Vertices], [.. mesh.Indices]), new ShadeTree([.. mesh.Vertices], [.. mesh.Shadow]));
        var compared = 0;
        for (var x = -1.5f; x < 1.5f; x += Step)
        {
            for (var z = -1.5f; z < 1.5f; z += Step)
            {
                // The edge of the shadow may lie elsewhere.
                var isShaded = IsShaded(whole, x, z);
                if (isShaded != IsShaded(whole, x + Step, z) || isShaded != IsShaded(whole, x - Step, z) || isShaded != IsShaded(whole, x, z + Step) || isShaded != IsShaded(whole, x, z - Step))
                    continue;
                Assert.Equal(isShaded, IsShaded(fewer, x, z));
                compared += isShaded ? 1 : 0;
            }
        }
        Assert.InRange(compared, 20, int.MaxValue);
    }

    private static bool IsShaded(ShadeTree tree, float x, float z) => tree.Reach(new Vector3(x, -0.01f, z), Vector3.Normalize(new Vector3(0.4f, 1, 0.3f)), 9) < 9;
}
