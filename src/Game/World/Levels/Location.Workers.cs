namespace Tidemark.Game;

// The settlement works on while the player is away.
public sealed partial class Location
{
    private const string Placement = "offline_mining";

    /// <summary>Pays out what the workers have gathered while the player was away. With a full storage they have gathered nothing.</summary>
    public void DoResourceCollectorWork()
    {
        if (_commonStorageName.Length == 0 || GameSaveData.Instance is not { } save)
            return;
        var seconds = save.GetIslandOnlineTime(LevelName);
        save.UpdateLastIslandOnlineTime(LevelName);
        if (seconds <= 0)
            return;
        var yields = GetWorkers(save).ConvertAll(worker => (worker.Id, Type: AIResourceCollector.GetResourceTypeForCollector(worker.Type), Amount: GetYield(worker.Type, seconds)));
        var total = yields.Sum(yield => (long)yield.Amount);
        var room = save.GetStorage(_commonStorageName).GetAvailablePlace(ResourceType.Wood);
        if (room <= 0 || total == 0)
            return;
        var share = (float)room / Math.Max(room, total);
        foreach (var (id, type, amount) in yields)
        {
            if (type == ResourceType.None)
                continue;
            var common = (int)(share * amount);
            if (common > 0)
                save.AddResource(_commonStorageName, type, common, Placement);
            if (amount > common && !string.IsNullOrEmpty(id))
                save.AddResource(id, type, amount - common, Placement);
        }
    }

    private static int GetYield(AIResourceCollectorType type, float seconds) =>
        GameSettings.Instance.GetResourceCollectorSettings(type) is { } worker ? (int)Math.Min(seconds * worker.ResourcesPerMinute / 60, int.MaxValue) : 0;

    private List<ResourceCollectorContainer> GetWorkers(GameSaveData save)
    {
        var workers = save.GetSettlementWorkerContainer(LevelName).GetEmployedResourceCollectors();
        if (LevelName == GameSaveData.LevelName)
            workers.AddRange(GameSettings.Instance.StaticResourceCollectors.Where(worker => save.IsProductPurchased(worker.HolderId)).Select(worker => worker.Container));
        return workers;
    }
}
