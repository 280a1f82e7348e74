using System.Numerics;

namespace Tidemark.Game.Tests.Store;

public sealed class ExchangeTests
{
    private const string Counter = "/Shells: { prefab: ShellExchange, position: 0 3 }\n/Wall: { position: 0 0 4, NavObstacle: { size: 9 2 1 } }";

    [Fact]
    public void ThreeGemsBecomeARarerOneAsLongAsThereAreSome()
    {
        using var island = new PlayedIsland("/Gems: { prefab: GemExchange }");
        island.World.RunUntil(AppHost.CreateDefault().AddLoomkit().RunAsync());
        island.Carry(ResourceType.Emerald, 7);
        // A full backpack still takes what was paid for.
        island.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 1);
        var screen = Visit<ExchangeScreen>(island);
        Assert.Equal(["0", "0", "7", "0"], Held(screen));
        for (var press = 0; press < 3; press++)
            Pay(screen, 2);
        Assert.Equal((1, 2), (island.Bag(ResourceType.Emerald), island.Bag(ResourceType.Ruby)));
        Assert.Equal(["0", "2", "1", "0"], Held(screen));
        Leave(island);
    }

    [Fact]
    public void OnlyShellsWithARateAreTaken()
    {
        using var island = new PlayedIsland("/Shells: { prefab: ShellExchange, ChangeScreenTrigger: { resourceTypes: [Wood, ShellStar], captionText: gem_exchange_key } }");
        island.Carry(ResourceType.ShellStar, 2);
        var screen = Visit<ExchangeShellScreen>(island);
        var rows = screen.GetComponentsInChildren<ExchangeShellElement>(includeInactive: true);
        Assert.Equal([false, true, false, false], rows.Select(row => row.SceneObject.IsActive));
        Pay(screen, 2);
        Assert.Equal((1, 1), (island.Bag(ResourceType.ShellStar), island.Bag(ResourceType.Gold)));
        Leave(island);
    }

    [Fact]
    public void ShellsWaitForTheFirstOtherFindUnlessForced()
    {
        using var island = new PlayedIsland("/Shells: { prefab: ShellExchange, ChangeScreenTrigger: { forceMultyConverter: false } }");
        island.WalkTo(0, 0);
        island.Run(1);
        Assert.Empty(UIScreenLayout.Screens);
        Leave(island);
        island.Save.IsMultiConverterEnabled = true;
        Visit<ExchangeShellScreen>(island);
    }

    [Fact]
    public void WhoIsOnlyHeldUpAtACounterIsServedLaterThanWhoStops()
    {
        using var arena = new Arena(Counter);
        arena.World.Input.Hold(Key.Up);
        arena.Run(1.3f);
        var feet = arena.Hero.Transform.Position;
        arena.Run(0.4f);
        Assert.InRange(Vector3.Distance(feet, arena.Hero.Transform.Position), 0, 0.1f);
        Assert.Empty(UIScreenLayout.Screens);
        arena.World.Input.Release(Key.Up);
        arena.Run(0.3f);
        Assert.Single(UIScreenLayout.Screens);
    }

    [Theory]
    [InlineData("ShellExchange")]
    [InlineData("GemExchange")]
    public void WhoKeepsPushingAgainstACounterDoesNotWaitInVain(string prefab)
    {
        using var arena = new Arena(Counter.Replace("ShellExchange", prefab));
        arena.World.Input.Hold(Key.Up);
        arena.Run(4);
        Assert.Single(UIScreenLayout.Screens);
    }

    private static T Visit<T>(PlayedIsland island) where T : Component
    {
        island.WalkTo(0, 0);
        island.Run(1);
        return UIScreenLayout.FindScreen<T>()!;
    }

    private static void Leave(PlayedIsland island)
    {
        island.WalkTo(0, -9);
        island.Run(1);
        Assert.Empty(UIScreenLayout.Screens);
    }

    private static void Pay(Component screen, int row) => screen.World.Ui.Click(screen.SceneObject.Find($"Panel/Rates/{row}/Pay")!.GetComponent<Button>()!);

    private static IEnumerable<string> Held(Component screen) => screen.GetComponentsInChildren<ChangePreviewElement>().Select(cell => cell.SceneObject.Find("Value")!.GetComponent<Text>()!.Value);
}
