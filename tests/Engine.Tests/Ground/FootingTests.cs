using System.Numerics;

namespace Tidemark.Engine.Tests.Ground;

/// <summary>Whoever is led against an edge of the ground keeps his feet on what is drawn.</summary>
public sealed class FootingTests
{
    private const int Ways = 24;

    /// <param name="sea">Its height.</param>
    /// <param name="layers">On a round land of 8 m, whose middle a hill of 2 m may take.</param>
    /// <param name="nearest">Metres to the middle at which the hill may hold him.</param>
    /// <param name="least">Metres to the middle at which the shore may hold him.</param>
    [Theory]
    // A rock in the sea: its rim lies 7.4 m from the middle, and the beach far below it.
    [InlineData("sea: -1.3", "{ name: Beach, height: -0.2, slope: 1.15 }, { name: Grass, grow: -0.6 }", 0, 6.9f, 7.2f)]
    // A beach, and the surf on its last steps.
    [InlineData("sea: -0.7", "{ name: Beach, height: -0.25, slope: 0.4 }", 0, 7.4f, 7.65f)]
    // The foot of a hill stands out by half a metre, and one with a rough side still further.
    [InlineData("sea: -0.7", "{ name: Beach, height: 0, slope: 0.4 }, { name: Hill, shape: [0 0 2], height: 2, lean: 0.5 }", 2.55f, 7.4f, 7.65f)]
    [InlineData("sea: -0.7", "{ name: Beach, height: 0, slope: 0.4 }, { name: Hill, shape: [0 0 2], height: 2, lean: 0.5, lip: ff0000 }", 2.7f, 7.4f, 7.65f)]
    public void NobodyStandsInTheAirInTheSurfOrInRock(string sea, string layers, float nearest, float least, float most)
    {
        var content = new ContentLibrary();
        content.AddText("Rock.ground.yaml", $"size: 30\n{sea}\nlands: {{ Rock: 0 0 8 }}\nlayers: [{layers}]");
        content.AddText("Rock.scene.yaml", "/Level: { Ground: Rock, NavSurface }");
        using var world = new World(content) { ThrowsErrors = true };
        world.LoadScene("Rock");
        var walker = world.CreateObject("Walker").AddComponent<NavAgent>();
        for (var way = 0; way < Ways; way++)
        {
            var outward = Vector3.Transform(Vector3.UnitZ, Vectors.Turn(0, 360f / Ways * way, 0));
            Assert.InRange(Lead(outward, outward), least, most);
            if (nearest > 0)
                Assert.InRange(Lead(outward, -outward), nearest, nearest + 0.25f);
        }

        float Lead(Vector3 start, Vector3 way)
        {
            walker.Warp(5 * start);
            for (var step = 0; step < 60; step++)
                walker.Move(0.08f * way);
            return new Vector2(walker.Transform.Position.X, walker.Transform.Position.Z).Length();
        }
    }
}
