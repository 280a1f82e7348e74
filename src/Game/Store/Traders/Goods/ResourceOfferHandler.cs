using System.Numerics;
using Tidemark.Game.Edition;

namespace Tidemark.Game;

/// <summary>A place that offers one kind of goods to a player who is short of them.</summary>
public sealed class ResourceOfferHandler : OfferPoint, OfferCallbackHandler
{
    private const float Period = 0.03f;                             // seconds from one pickup to the next
    private const float LookTime = 0.5f;                            // seconds between two checks whether there is an offer
    private const float Near = 8;                                   // metres; a hero so near seems to be on his way to the offer

    [Authored(IsMain = true)] private ResourceType _resourceType = ResourceType.None;
    [Authored] private Transform? _spawnPoint;                      // where the goods jump out; null for this place itself
    [Authored] private List<ResourceStorage> _linkedResourceStorages = [];      // what these storages gain counts as gathered, see CountGain
    [Authored] private UpgradeType _upgradeType = UpgradeType.None;             // the upgrade whose level decides how much is offered; with None, each offer is larger than the last
    [Authored] private SceneObject? _goods;                         // seen while there is an offer

    private readonly List<ResourceStorageContainer> _storages = [];
    private GameSaveData _save = null!;
    private bool _isPromised;                                       // the offer stays for a player who is on his way to it, even if he gathers some more

    public override bool IsAvailable => !IsBlocked && GameSettings.Instance is { ResourceOfferEnabled: true } settings
        && settings.GetResourceOfferConfig(_resourceType) is { } offer
        && (_isPromised || _save.GetResource(ResourceStorage.PlayerStorageName, _resourceType) < offer.ResourceOfferMaxAmountInBag)
        && _save.GetResourceOfferBlocker(_resourceType) >= offer.ResourceOfferAvailableAfterAmount
        && Cooldown.IsOver(_save.GetLastResourceOfferTime(_resourceType), offer.ResourceOfferTime)
        && AD.IsVideoReady(AD.AdNames.gift_mfzs);

    protected override float BlockTime => 0.5f;

    /// <summary>Where the goods jump out.</summary>
    public Vector3 SpawnPoint => (_spawnPoint ?? Transform).Position;

    /// <summary>Counts what the player gathers and what his mines yield. A kind of goods is offered only after enough of it has come in.</summary>
    internal static void CountGain(ResourceType type, int amount)
    {
        var save = GameSaveData.Current;
        save.SetResourceOfferBlocker(type, save.GetResourceOfferBlocker(type) + amount);
    }

    public void GiveOffer(int amount)
    {
        AnalyticsHelper.ResourceOfferWasTaken(amount, _resourceType, _linkedResourceStorages is [var first, ..] ? first.Id : "", isPack: false);
        ScatteredReward.Scatter(_resourceType, SpawnPoint, amount, ResourceBehaviourType.Owed | ResourceBehaviourType.DontWaste, "resource_offer", Period, (int)(amount / 1.5f));
    }

    protected override IHoveringButton CreateButton() => ResourceOfferButton.Create(this, _resourceType, Anchor, _upgradeType);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _save = GameSaveData.Current;
        _save.LastResourceOfferTimeWasChanged += UpdateButtonState;
        foreach (var storage in _linkedResourceStorages)
        {
            _storages.Add(storage.Content);
            storage.Content.ResourceUpdated += OnResourceUpdated;
        }
        if (_goods is not null)
            StartRoutine(LayOut(_goods));
    }

    protected override void OnDisabled()
    {
        _save.LastResourceOfferTimeWasChanged -= UpdateButtonState;
        foreach (var storage in _storages)
            storage.ResourceUpdated -= OnResourceUpdated;
        _storages.Clear();
        base.OnDisabled();
    }

    private IEnumerator<Wait> LayOut(SceneObject goods)
    {
        while (true)
        {
            goods.SetActive(IsAvailable);
            _isPromised = goods.IsActive && Location.Instance?.PlayerCharacter is { } hero && Vector3.Distance(hero.Transform.Position, Transform.Position) < Near;
            yield return Wait.Seconds(LookTime);
        }
    }

    // When the player takes an offer, it ends at all places with the same goods.
    private void UpdateButtonState(ResourceType type)
    {
        if (type == _resourceType && !IsAvailable)
            HideButton();
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (type == _resourceType && amount > previousAmount)
            CountGain(type, amount - previousAmount);
    }
}
