using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class ShallowsTests
{
    [Fact]
    public void WhoWadesThroughTheRiverStandsInItAndItFoamsAroundHim()
    {
        using var arena = new Arena("/River: { prefab: River }\n");
        var body = arena.Hero.GetComponentInChildren<BodySway>()!.Transform;
        var foam = arena.Get<ParticleSystem>("River/Wading");
        foreach (var (x, isWading) in new[] { (8, false), (2, true), (-3, false) })
        {
            arena.Hero.GetComponent<NavAgent>()!.Warp(new Vector3(x, 0, 9));
            arena.Run(1);
            Assert.Equal((isWading, isWading), (foam.SceneObject.IsActive, body.LocalPosition.Y < -0.1f));
        }
    }
}
