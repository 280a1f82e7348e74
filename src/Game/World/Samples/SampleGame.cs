namespace Tidemark.Game;

/// <summary>Lets a piece of an island be played by itself, with a fresh save each time.</summary>
public sealed class SampleGame : Component
{
    [Authored] private Dictionary<UpgradeType, int> _levels = [];       // such as tools and the size of the bag
    [Authored] private Dictionary<ResourceType, int> _goods = [];
    [Authored(Names = typeof(ProductNames))] private List<string> _built = [];      // products that are paid already

    protected override void OnCreated()
    {
        LoomGameSaveData.SetDataProvider(new JsonFileProvider<GameSaveData>("sample.json", useGzip: RuntimeMode.Disabled, useBson: RuntimeMode.Disabled) { Data = new GameSaveData() });
        var save = GameSaveData.Current;
        foreach (var (upgrade, level) in _levels)
            while (save.GetLevel(upgrade) < level)
                save.AddLevel(upgrade);
        if (save.GetLevel(UpgradeType.PlayerAttackPower) > 0)
            save.EquipDefaultWeapon();
        GetComponent<GameplayData>()!.Initialize();
        foreach (var product in _built)
            save.PurchaseProduct(product + "Purchase");
        var bag = save.Backpack;
        foreach (var (type, amount) in _goods)
            bag.AddResource(type, amount, "sample");
    }

    protected override void OnStarted()
    {
        if (HudManager.HasInstance)
            GameHudManager.Instance.ShowWallet();
    }
}
