namespace Tidemark.Game;

internal sealed class HomeSample : IScreenSample
{
    public void Open()
    {
        foreach (var id in (ReadOnlySpan<string>)["Tropical_Bed_Brown", "Tropical_Table", "Tropical_Sofa", "Tropical_Hammock", "Vintage_Armchair", "Sea_Chest", "Tropical_Plant"])
            GameSaveData.Current.PurchaseHomeProduct(id);
        HomeScreen.Show();
    }
}
