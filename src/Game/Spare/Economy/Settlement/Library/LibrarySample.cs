namespace Tidemark.Game;

internal sealed class LibrarySample : IScreenSample
{
    private static readonly (ResourceType Gem, UpgradeType Mine)[] Gems =
        [(ResourceType.Sapphire, UpgradeType.SapphireMines), (ResourceType.Emerald, UpgradeType.EmeraldMines), (ResourceType.Ruby, UpgradeType.RubyMines), (ResourceType.Crystal, UpgradeType.CrystalMines)];

    public void Open()
    {
        foreach (var (_, mine) in Gems)
        {
            if (GameSaveData.Current.GetLevel(mine) == 0)
                GameSaveData.Current.AddLevel(mine);
        }
        LibraryScreen.Show(shownCallback: static screen =>
        {
            for (var i = 0; i < Gems.Length; i++)
            {
                screen.CreateItem(new ResourceMineGradeSettings
                {
                    ResourceType = Gems[i].Gem, Type = GradeType.IncreaseMining, PriceType = ResourceType.Scroll, PriceCount = 2 + i, Level = i + 1, GradeDescriptionKey = "gem_mines_key",
                }, i);
            }
        });
    }
}
