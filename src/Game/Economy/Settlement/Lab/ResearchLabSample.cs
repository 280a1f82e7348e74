namespace Tidemark.Game;

internal sealed class ResearchLabSample : IScreenSample
{
    public void Open()
    {
        GameSaveData.Current.PurchaseBlueprintProduct("StoneFactory");
        GameSaveData.Current.CurrentTutorial = "Buy_Blueprint_Armory";
        ResearchLabScreen.Show(new ResearchLabScreen.Parameters(World.Current.FindAll<SettlementResearchLabBlueprint>()));
    }
}
