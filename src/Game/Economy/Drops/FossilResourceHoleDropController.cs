using System.Numerics;

namespace Tidemark.Game;

/// <summary>What a dug hole gives: a fossil that the player does not have yet, or goods. The very first hole gives a piece of equipment.</summary>
public sealed class FossilResourceHoleDropController : Singleton<FossilResourceHoleDropController>
{
    private const float HeadlineTime = 2;           // seconds that a fossil's name stays on the screen

    // Even a full backpack takes these goods, as the hero has dug for them.
    private const ResourceBehaviourType Find = ResourceBehaviourType.Owed | ResourceBehaviourType.DontWaste;

    [Authored(IsMain = true)] private List<ResourceType> _islandFossils = [];       // found before all other fossils on this island

    private readonly List<ResourceType> _fossils = [];
    private readonly List<ResourceType> _firstFossils = [];

    private ResourceStorageContainer? _backpack;

    private static GameSettings Settings => GameSettings.Instance;

    public List<IBaseResource> DropContents(Vector3 position, string placement)
    {
        FeedbacksLibrary.Instance?.ChestOpened.Play();
        if (FirstEquipment.TryDrop(position, placement) is { } first)
            return first;
        if (_firstFossils.Count > 0)
            return [DropFossil(_firstFossils.GetRandom(), position, placement)];
        if (_fossils.Count > 0 && World.Random.Value() <= Settings.FossilHoleSpawnChance)
            return [DropFossil(_fossils.GetRandom(), position, placement)];
        return DropGoods(position, placement);
    }

    protected override void OnCreated()
    {
        _backpack = GameSaveData.Current.Backpack;
        for (var fossil = ResourceType.FossilStart; fossil <= ResourceType.FossilEnd; fossil++)
        {
            if (IsMissing(fossil))
                _fossils.Add(fossil);
        }
        _firstFossils.AddRange((_islandFossils.Count > 0 ? _islandFossils : Settings.FirstFossils).Where(IsMissing));
        _backpack.ResourceUpdated += OnResourceUpdated;
    }

    protected override void OnDestroyed() => _backpack?.ResourceUpdated -= OnResourceUpdated;

    private static List<IBaseResource> DropGoods(Vector3 position, string placement)
    {
        var amounts = Settings.HoleSpawnAmounts;
        if (amounts.Count == 0)
            return Resource.CreateSet(ResourceType.Money, position, 1, ResourceBehaviourType.Owed, placement);
        var chosen = Settings.AllSpawnAmounts ? amounts : [amounts[World.Current.Random.Range(0, amounts.Count)]];
        return [.. chosen.SelectMany(amount => Resource.CreateSet(amount.ResourceType, position, amount.GetAmount(), Find, placement))];
    }

    private static bool IsMissing(ResourceType fossil) => !GameSaveData.Current.WasFossilFound(fossil);

    // The next hole may be dug before the hero has taken this fossil, and must not hold the same one.
    private IBaseResource DropFossil(ResourceType fossil, Vector3 position, string placement)
    {
        Forget(fossil);
        var pickup = Resource.Create(fossil, position, 1, ResourceBehaviourType.Owed, placement);
        pickup.Collected += () => Announce(fossil);
        return pickup;
    }

    /// <summary>Shows the fossil's name, since the fossil itself is easily missed in the dust. The very first one gets a popup instead.</summary>
    private void Announce(ResourceType fossil)
    {
        if (_backpack!.UniqueCollectedResources.Any(ResourceHelper.IsFossil))
            Moments.AnnounceKey(Settings.GetResourceNameKey(fossil), HeadlineTime);
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement) => Forget(type);

    private void Forget(ResourceType fossil)
    {
        _fossils.Remove(fossil);
        _firstFossils.Remove(fossil);
    }
}
