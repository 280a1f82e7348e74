namespace Tidemark.Game;

internal sealed class MergingSample : IScreenSample
{
    public void Open()
    {
        GameSaveData.Current.SetCurrency((int)Currency.Scroll, 14, "");
        for (var level = 1; level <= 3; level++)
            GameSaveData.Current.CollectItem(new EquipmentItem("iron_sword", ItemRarity.Common, level), "", ignoreTutorial: true);
        ItemsUpgradeScreen.Show(new ItemsUpgradeScreen.Input());
    }
}
