namespace Tidemark.Game;

/// <summary>Gives furniture and rooms of the home, and can lock all rooms but the first again.</summary>
public sealed class HomeConsoleWindow : CustomConsoleWindow
{
    public HomeConsoleWindow()
    {
        Caption = "HomeDesign";
        var parts = GameSettings.Instance.HomePartEconomyDescriptors;
        var all = this.AddPropertyLayout("Interior objects");
        all.AddFlexibleSpace();
        all.AddButton("Unlock All").Giving().SetFixedWidth(200).AddClickHandler(_ =>
        {
            foreach (var part in parts)
                GameSaveData.Current.PurchaseHomeProduct(part.Id);
        });

        var one = this.AddHorizontalLayout();
        var list = one.AddStringDropdown().SetPreferredWidth(420).AddItems(parts.Select(part => part.Id)).SetSelectedItemIndex(parts.Count > 0 ? 0 : -1);
        one.AddButton("Unlock").Giving().SetFixedWidth(200).AddClickHandler(_ =>
        {
            if (list.Value is { } id)
                GameSaveData.Current.PurchaseHomeProduct(id);
        });

        var house = this.AddPropertyLayout("House");
        house.AddFlexibleSpace();
        house.AddButton("Upgrade House").Giving().SetFixedWidth(200).AddClickHandler(static _ =>
        {
            // If the house on the island is loaded, it shows its new level at once.
            if (World.Current.Find<HomeLevelController>() is { } house)
                house.Upgrade();
            else
                GameSaveData.Current.HomeLevel++;
        });
        house.AddButton("Reset House Upgrade").Dangerous().SetFixedWidth(200).AddClickHandler(static _ =>
        {
            World.Current.Find<HomeLevelController>()?.ResetUpgrage();
            GameSaveData.Current.HomeLevel = 0;
        });
    }
}
