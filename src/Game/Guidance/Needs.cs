namespace Tidemark.Game;

/// <summary>Knows what the player needs each kind of goods for.</summary>
public sealed class Needs
{
    private const float LookTime = 0.5f;                    // seconds after which the needs are counted anew, even if nothing was reported

    private readonly Need?[] _known = new Need?[(int)ResourceType.Count];
    private (string?, int?, bool?, string?, ResourceStorageContainer, int, int) _seen;         // the state at the last count; mission and bridge by id, as the objects would keep a level in memory
    private double _until = double.NegativeInfinity;
    private int _version;

    /// <summary>A number that changes whenever a need may have changed.</summary>
    public static int Version => World.Current.State<Needs>().CatchUp();

    public static Need Of(ResourceType type)
    {
        if (type == ResourceType.None || MissionsManager.Instance?.CurrentMission?.Condition is not { } task)
            return default;
        var needs = World.Current.State<Needs>();
        needs.CatchUp();
        return needs._known[(int)type] ??= Count(type, task);
    }

    /// <summary>To be called when goods have come or gone somewhere, so that the needs are counted anew.</summary>
    public static void Forget()
    {
        if (World.HasCurrent)
            World.Current.State<Needs>()._until = double.NegativeInfinity;
    }

    private int CatchUp()
    {
        var (mission, save, now) = (MissionsManager.Instance?.CurrentMission, GameSaveData.Current, World.Current.Clock.Time);
        var seen = (mission?.Id, mission?.Condition?.CurrentValue, mission?.Condition?.WasPerformed, Guide.Current.Bridge?.Id, save.Backpack, save.Backpack.ResourcesLimit, save.GetMoney());
        if (now < _until && seen == _seen)
            return _version;
        Array.Clear(_known);
        (_seen, _until) = (seen, now + LookTime);
        return ++_version;
    }

    private static Need Count(ResourceType type, MissionCondition task)
    {
        var next = MissionsManager.Instance!.IncompleteMissions is [_, var mission, ..] ? mission : null;
        if (task.WasPerformed)
            return new Need { Unannounced = next?.GetReserve(type) ?? 0 };
        var forBridge = Guide.Current.Bridge is { IsFull: false } bridge ? bridge.GetLeftAmount(type) : 0;
        var (price, lacking, forMaking) = (task.GetPrice(type) + forBridge, task.CountMissing(type), Mills.CountSources(type));
        return new Need
        {
            IsAskedFor = task.AsksFor(type),
            Price = price,
            ForBridge = forBridge,
            Kept = Math.Max(task.GetReserve(type) + forBridge, next is not null && Nearest.Factory(type) is not null ? next.GetReserve(type) : 0),
            Lacking = lacking,
            ToFetch = price > 0 ? CountToFetch(type, price, lacking, task) : lacking,
            ForMaking = forMaking,
            Wanted = Math.Max(lacking, forMaking - GameSaveData.Current.Backpack.GetResource(type)),
            ToSell = task.CountToSell(type),
        };
    }

    private static int CountToFetch(ResourceType type, int price, int lacking, MissionCondition task)
    {
        var (factories, bag) = (IslandMissionsSet.Instance?.Factories, GameSaveData.Current.Backpack);
        for (var i = 0; i < factories?.Count; i++)
        {
            if (factories[i] is not ResourceProcessingFactory { SceneObject.IsActiveInHierarchy: true } mill || !mill.SourceResourceTypes.Contains(type)
                || task.CountMissing(mill.TargetResourceType) is not (var products and > 0) || MillWork.CountWanted(mill, type, products) is not (var sources and > 0))
                continue;
            var both = price + sources - bag.GetResource(type);
            // The products need no room of their own, as they come only when their raw goods have left the backpack.
            var others = BagRoom.CountLacking() - Mills.CountPlaces(type, lacking) - Mills.CountPlaces(mill.TargetResourceType, products);
            if (both > lacking && both + others <= bag.GetAvailablePlace(type))
                return both;
        }
        return lacking;
    }
}
