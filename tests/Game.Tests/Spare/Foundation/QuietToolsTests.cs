namespace Tidemark.Game.Tests;

public sealed class QuietToolsTests
{
    [Fact]
    public void ToolsAtWorkTakeNoMemory()
    {
        var content = new ContentLibrary(typeof(Helpers).Assembly, typeof(QuietToolsTests).Assembly);
        content.AddText("Coin.prefab.yaml", "Coin:");
        content.AddText("Tools.scene.yaml", """
            /Pool: { CoinFactory: Coin }
            /Buoy: { ObjectLevitation, Billboard, LevelEye, Camera }
            /Fly: { SpiralFollower: ../Buoy, PullJoint: ../Buoy }
            /Fan: { Rotator3D }
            """);
        using var world = new World(content) { ThrowsErrors = true };
        var scene = world.LoadScene("Tools");
        scene.GetComponent<Rotator3D>()!.StartRotation();
        scene.Find("Buoy")!.Transform.DOShakeInfinite(5, 0.2f);
        DeferredBehaviour.InvokeDeferredEvents();
        Play(world);

        Assert.Equal(0, Memory.TakenBy(() => Play(world)));
    }

    private static void Play(World world)
    {
        for (var i = 0; i < 300; i++)
        {
            PoolTests.CoinFactory.Instance.Create().Destroy();
            world.Tick();
        }
    }

    public sealed class LevelEye : Component, IGameplayCamera
    {
        public Camera Camera => GetComponent<Camera>()!;
    }
}
