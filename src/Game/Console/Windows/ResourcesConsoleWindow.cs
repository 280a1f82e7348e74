namespace Tidemark.Game;

/// <summary>Gives and takes coins and goods.</summary>
public sealed class ResourcesConsoleWindow : CustomConsoleWindow
{
    private const int UsualMoney = 100000;
    private const int UsualAmount = 10;
    private const float HudCountingTime = 0.5f;         // seconds

    private List<ResourceType> _types = [.. Enum.GetValues<ResourceType>().Except([ResourceType.None, ResourceType.Count, ResourceType.Money])];

    public ResourcesConsoleWindow()
    {
        Caption = "Resources";
        AddMoney();
        AddGoods();
        this.AddButton("Get All Monument Fossils").Giving().SetFlexibleWidth(1).AddClickHandler(static _ => GiveFossils());
        var row = this.AddHorizontalLayout();
        row.AddText("Resource Receivers DEV MODE");
        row.AddFlexibleSpace();
        row.AddToggle().AddValueChangedHandler(static toggle => GameSaveData.Current.IsResourceReceiversDevMode = toggle.Value);
    }

    private static void GiveFossils()
    {
        for (var fossil = ResourceType.FossilStart; fossil <= ResourceType.FossilEnd; fossil++)
            GameSaveData.Current.AddResource(ResourceStorage.PlayerStorageName, fossil, 1, AppDevConsole.AnalyticsPlacement);
    }

    /// <summary>Changes the player's coins, which never fall below 0.</summary>
    private static void ChangeMoney(int difference)
    {
        var save = GameSaveData.Current;
        var money = save.ChangeMoney(Math.Max(difference, -save.GetMoney()), AppDevConsole.AnalyticsPlacement);
        if (HudManager.HasInstance)
            GameHudManager.Instance?.SetCurrency(Currency.Money, money, HudCountingTime);
    }

    private void AddMoney()
    {
        var row = this.AddPropertyLayout("Money");
        row.AddFlexibleSpace();
        var amount = row.AddIntInputField().SetFixedWidth(180).SetValue(UsualMoney);
        row.AddButton("Remove").SetFixedWidth(160).AddClickHandler(_ => ChangeMoney(-amount.Value));
        row.AddButton("Add").Giving().SetFixedWidth(160).AddClickHandler(_ => ChangeMoney(amount.Value));
    }

    private void AddGoods()
    {
        var row = this.AddHorizontalLayout();
        var again = row.AddButton("↻").SetFixedWidth(60);
        var types = row.AddEnumDropdown<ResourceType>();
        var amount = row.AddIntInputField().SetFixedWidth(180).SetValue(UsualAmount);
        row.AddButton("Remove").SetFixedWidth(160).AddClickHandler(_ =>
            GameSaveData.Current.RemoveResource(ResourceStorage.PlayerStorageName, types.Value, amount.Value, AppDevConsole.AnalyticsPlacement));
        row.AddButton("Add").Giving().SetFixedWidth(160).AddClickHandler(_ =>
            GameSaveData.Current.AddResource(ResourceStorage.PlayerStorageName, types.Value, amount.Value, AppDevConsole.AnalyticsPlacement));
        again.AddClickHandler(_ => Refill(types));
        Refill(types);
    }

    /// <summary>Fills the list. The goods of the present island come first.</summary>
    private void Refill(EnumDropdown<ResourceType> list)
    {
        if (World.Current.Find<LevelResourceCountersHandler>() is { } island)
            _types = [.. island.CurrentIslandResources.Union(_types).Where(type => type != ResourceType.Money)];
        list.RemoveAllItems().AddItems(_types).SetSelectedItemIndex(0);
    }
}
