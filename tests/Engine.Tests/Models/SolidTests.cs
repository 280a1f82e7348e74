using System.Numerics;

namespace Tidemark.Engine.Tests.Models;

public sealed class SolidTests
{
    [Theory]
    [InlineData("box: 1 2 3", 6, 0.01)]
    [InlineData("box: { size: 2 2 2, bevel: 0.1 }", 7.9, 0.1)]
    [InlineData("box: { size: 2 3 2, taper: 0 }", 4, 0.01)]
    [InlineData("cylinder: { radius: 1, height: 2, sides: 64 }", 6.28, 0.02)]
    [InlineData("cylinder: { radius: [1, 0], height: 3, sides: 64 }", 3.14, 0.02)]
    [InlineData("lathe: { profile: [0 0, 1 1, 0 2], sides: 64 }", 2.09, 0.02)]
    [InlineData("lathe: { profile: [1 0, 2 0, 2 1, 1 1, 1 0], sides: 64 }", 9.42, 0.03)]
    [InlineData("ball: { radius: 1, detail: 3 }", 4.19, 0.06)]
    [InlineData("ball: { radius: 1 2 1, detail: 3, floor: 0 }", 4.19, 0.06)]
    [InlineData("extrude: { outline: [0 0, 2 0, 2 2, 1 1, 0 2], depth: 2 }", 6, 0.01)]
    [InlineData("extrude: { outline: [0 2, 1 1, 2 2, 2 0, 0 0], depth: 2 }", 6, 0.01)]
    [InlineData("tube: { points: [0 0 0, 0 4 0], radius: 1, sides: 64 }", 12.57, 0.03)]
    [InlineData("tube: { points: [0 0 0, 0 4 0], radius: 1, sides: 64, flat: 0.5 }", 6.28, 0.02)]
    public void EverySolidIsClosedAndItsFacesLookOutward(string solid, double volume, double tolerance)
    {
        foreach (var place in new[] { "", ", turn: 20 130 -40", ", scale: -1 1 1" })
        {
            var mesh = Recipe.Bake($"parts: [{{ {solid}{place} }}]");
            Assert.Equal(volume, Volume(mesh), tolerance);
            foreach (ref readonly var vertex in mesh.Vertices.AsSpan())
                Assert.Equal(1, vertex.Normal.Length(), 0.02f);
        }
    }

    [Fact]
    public void TheLeftHalfIsTheMirroredRightOne()
    {
        var mesh = Recipe.Bake("""
            parts:
              - joint: body
                at: 0 1 0
                parts: [{ joint: arm.r, at: 0.5 0 0.2, mirror: true, box: { size: 1 1 1 }, parts: [{ joint: hand.r, at: 1 0 0 }] }]
            """);
        Assert.Equal(["", "body", "arm.r", "hand.r", "arm.l", "hand.l"], mesh.Joints.Select(joint => joint.Name));
        Assert.Equal(new Vector3(-1.5f, 1, 0.2f), mesh.Joints[5].Pivot);
        Assert.Equal(4, mesh.Joints[5].Parent);
        Assert.Equal(2, Volume(mesh), 0.01);
    }

    [Fact]
    public void PartsRepeatIncludeOtherModelsAndInheritTheirColours()
    {
        var content = new ContentLibrary();
        content.AddText("Nail.model.yaml", "parts: [{ box: 0.1 }, { box: 0.1, at: 0 1 0, color: 0000ff }]");
        content.AddText("Row.model.yaml", "parts: [{ model: Nail, color: ff0000, tint: 0, at: [0 0 0, 0 0 5], repeat: { count: 3, move: 1 0 0 } }]");
        var mesh = content.Find<ModelRecipe>("Row")!.PlainMesh;
        Assert.Equal(2 * 3 * 2 * 12 * 3, mesh.Indices.Length);
        Assert.Equal(2.05f, mesh.Bounds.Max.X, 0.001f);
        Assert.All(mesh.Vertices, vertex => Assert.Equal(vertex.Position.Y < 0.5f ? new Color32(255, 0, 0) : new Color32(0, 0, 255), vertex.Color));
    }

    [Fact]
    public void CreasesAreDarkerThanOpenFaces()
    {
        var content = new ContentLibrary();
        content.AddText("Corner.model.yaml", "parts: [{ box: 2 2 0.2 }, { box: 2 0.2 2, at: 0 0 1 }]");
        var mesh = content.Find<ModelRecipe>("Corner")!.ShadedMesh(new BakeCache());
        double Light(Vector3 place, Vector3 normal) => mesh.Vertices.Where(vertex => Vector3.Distance(vertex.Position, place) < 0.01f && Vector3.Dot(vertex.Normal, normal) > 0.9f).Average(vertex => vertex.Color.A);
        Assert.Equal(250, Light(new(1, 2, 0.1f), Vector3.UnitY), 5.0);
        Assert.InRange(Light(new(1, 0.2f, 0), Vector3.UnitY), 80, 230);
    }

    private static double Volume(Mesh mesh)
    {
        var sum = 0.0;
        for (var i = 0; i < mesh.Indices.Length; i += 3)
            sum += Vector3.Dot(Corner(i), Vector3.Cross(Corner(i + 1), Corner(i + 2))) / 6;
        return sum;

        Vector3 Corner(int index) => mesh.Vertices[mesh.Indices[index]].Position;
    }
}
