using System.Numerics;

namespace Tidemark.Game;

/// <summary>Decides by weight what drops: goods, a shell or a piece of equipment.</summary>
public abstract class ResourceDropController<T> : Singleton<T> where T : ResourceDropController<T>
{
    public const string InventoryPlacement = "drop_chance_resource";
    private const string ShellPlacement = "drop_shell";

    private readonly List<Chance> _chances = [];
    private readonly List<Chance> _shellChances = [];
    private readonly List<Chance> _inventoryChances = [];

    protected abstract IReadOnlyList<ResourceSpawnChance> Chances { get; }
    protected abstract IReadOnlyList<ResourceSpawnAmount> ResourceSpawnAmounts { get; }

    public virtual List<IBaseResource> DropContents(Vector3 position, string placement) => Roll(_chances, position, placement);

    /// <summary>Drops a piece of equipment.</summary>
    public List<IBaseResource> DropInventory(Vector3 position, string placement)
    {
        if (GameSaveData.Current.GetUpgradedItems() is { Count: > 0 } upgraded && World.Random.Value() <= GameSettings.Instance.UpgradedInventoryResourceSpawnChance)
            return [InventoryResource.Create(upgraded.GetRandom(), position, placement, ResourceBehaviourType.Owed)];
        return Roll(_inventoryChances, position, placement);
    }

    protected override void OnCreated()
    {
        foreach (var shell in GameSettings.Instance.ShellSpawnChances)
            _shellChances.Add(new Chance(shell, position => DropResource(shell.Type, position, ShellPlacement)));
        foreach (var item in GameSettings.Instance.InventoryResourceSpawnChances)
            _inventoryChances.Add(new Chance(item, position => [InventoryResource.Create(item.Id, position, InventoryPlacement, ResourceBehaviourType.Owed)]));
        foreach (var chance in Chances)
            Add(chance);
    }

    /// <summary>A later entry for equipment or shells replaces the earlier one.</summary>
    private void Add(ResourceSpawnChance chance)
    {
        var table = chance.Type switch
        {
            ResourceType.None => _inventoryChances,
            ResourceType.Shell => _shellChances,
            _ => null,
        };
        if (table is null)
        {
            _chances.Add(new Chance(chance, position => DropResource(chance.Type, position, InventoryPlacement)));
            return;
        }
        _chances.RemoveAll(other => other.Table == table);
        _chances.Add(new Chance(chance, position => Roll(table, position), table));
    }

    private List<IBaseResource> DropResource(ResourceType type, Vector3 position, string placement)
    {
        var amount = 1;
        foreach (var known in ResourceSpawnAmounts)
        {
            if (known.ResourceType != type)
                continue;
            amount = known.GetAmount();
            break;
        }
        return Resource.CreateSet(type, position, amount, ResourceBehaviourType.Owed, placement);
    }

    private static List<IBaseResource> Roll(List<Chance> table, Vector3 position) =>
        Helpers.RandomElementByWeight(table, chance => chance.Weight.Chance)?.Drop(position) ?? [];

    private static List<IBaseResource> Roll(List<Chance> table, Vector3 position, string placement)
    {
        var dropped = Roll(table, position);
        foreach (var pickup in dropped)
            pickup.Placement = placement;
        return dropped;
    }

    /// <param name="Table">For equipment and shells: the table that decides which piece drops.</param>
    private sealed record Chance(BaseSpawnChance Weight, Func<Vector3, List<IBaseResource>> Drop, List<Chance>? Table = null);
}
