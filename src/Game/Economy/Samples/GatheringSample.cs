namespace Tidemark.Game;

/// <summary>Lets a piece of an island be played by itself: with a save that begins anew each time, and with tools in the hero's hand.</summary>
public sealed class GatheringSample : Component
{
    [Authored] private ResourceCollector _hero = null!;
    [Authored] private Dictionary<UpgradeType, int> _tools = [];
    [Authored] private Dictionary<ResourceType, int> _goods = [];
    [Authored] private List<string> _built = [];             // products that are paid already
    [Authored] private int _bagSize = 30;

    protected override void OnCreated()
    {
        LoomGameSaveData.SetDataProvider(new JsonFileProvider<GameSaveData>("sample.json", useGzip: RuntimeMode.Disabled, useBson: RuntimeMode.Disabled) { Data = new GameSaveData() });
        GetComponent<GameplayData>()!.Initialize();
        foreach (var product in _built)
            GameSaveData.Current.PurchaseProduct(product + "Purchase");
        var bag = GameSaveData.Current.GetStorage(ResourceStorage.PlayerStorageName);
        bag.ResourcesLimit = _bagSize;
        foreach (var (type, amount) in _goods)
            bag.AddResource(type, amount, "sample");
    }

    protected override void OnStarted()
    {
        foreach (var (tool, level) in _tools)
            _hero.SetPower(tool, level);
        if (HudManager.HasInstance)
            GameHudManager.Instance.ShowWallet();
    }
}
