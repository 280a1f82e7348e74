using Tidemark.Game;

namespace Tidemark.Benchmarks;

/// <summary>The tick in which a screen comes, with everything it is made of.</summary>
public sealed class OpeningScreens : Benchmark
{
    public override void Run(Table table)
    {
        var content = new ContentLibrary(typeof(ScreenSamples).Assembly);
        content.AddFolder(new Platform().ContentFolder);
        using var world = new World(content);
        ScreenSamples.Prepare("en");
        world.Run(0.5f);
        table.MeasureFirst("a screen opens for the first time", Open, atMost: 100);
        table.Measure("a screen opens again", Open, atMost: 100);
        table.MeasureFirst("the backpack opens for the first time", OpenBackpack, atMost: 100);
        table.MeasureFirst("the workshop opens for the first time", OpenWorkshop, atMost: 100);
        // The hero's figure is made first, since in play it has been there from the beginning of the level.
        world.Instantiate(content.FindPrefab("HeroFigure")!);
        world.Tick();
        table.MeasureFirst("the wardrobe opens for the first time", OpenWardrobe, atMost: 100);

        void Open()
        {
            ResourcesHintScreen.Show(new ResourcesHintScreen.Input(ResourceType.Scroll, ShowStore: true));
            world.Tick();
        }

        void OpenBackpack()
        {
            InventoryScreen.Show();
            world.Tick();
        }

        void OpenWorkshop()
        {
            UpgradeScreen.Show(new UpgradeScreen.Parameters(GameSettings.Instance.GetUpgradeTypes(GameSaveData.LevelName)));
            world.Tick();
        }

        void OpenWardrobe()
        {
            HeroScreen.Show(new HeroScreen.Parameters());
            world.Tick();
        }
    }
}
