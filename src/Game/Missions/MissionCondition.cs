namespace Tidemark.Game;

/// <summary>Counts how far a mission has come. When the player enters a cave or his home, the condition is initialized again.</summary>
public abstract partial class MissionCondition : Component
{
    [Authored] private int _targetValue = 1;

    private int _currentValue;
    private bool _wasPerformed;
    private FarSite? _farSite;                              // the wanted site, while the hero is in a cave or at home

    /// <summary>Raised when the value rises, with the new value.</summary>
    public event Action<int>? Progressed;

    public event Action? Performed;

    /// <summary>Raised when the arrow has to look for its goal again.</summary>
    public event Action? ShouldUpdateHintArrow;

    public event Action? ShouldHideHintArrow;

    /// <summary>The number in the text of the task card.</summary>
    public virtual int DescriptionTargetValue => TargetValue;

    public virtual int TargetValue { get => _targetValue; set => _targetValue = value; }

    public int CurrentValue
    {
        get => _currentValue;
        set
        {
            var previous = _currentValue;
            _currentValue = value;
            if (value > previous)
                Progressed?.Invoke(value);
            // A mission that was done stays done, even if the player takes its reward on another day.
            if (UseCachedState)
                Save.SetTutorialStateValue(TutorialId, WasPerformed ? Math.Max(value, TargetValue) : value);
            UpdateTaskCardValue();
            if (value >= TargetValue)
                WasPerformed = true;
        }
    }

    /// <summary>How much of the next step is done, from 0 to 1. For a site that is half paid, this is 0.5.</summary>
    public virtual float BegunShare => BegunParts is var (done, all) ? (float)done / all : 0;

    /// <summary>What <see cref="BegunShare"/> shows, as numbers: for example, 3 of 5 foes are beaten. Null if there is nothing to count. <c>All</c> is never 0.</summary>
    public virtual (int Done, int All)? BegunParts => null;

    /// <summary>Whether the player has to get through a cave for the mission.</summary>
    public virtual bool IsInCave => false;

    /// <summary>The site whose price the player gathers for.</summary>
    public virtual LimitedResourceReceiverBase? WantedSite => null;

    /// <summary>The site that the player will have to pay when this mission begins; null if none is known yet.</summary>
    public virtual LimitedResourceReceiverBase? FutureSite => WantedSite;

    /// <summary>The experience that will still be added to the mission's reward, for example when its site is paid. The card already promises it.</summary>
    public virtual int Experience => GetExperience(WantedSite);

    /// <summary>The site to which the arrow leads. If the player has to pay several sites, this is the next of them, while <see cref="WantedSite"/> may be null.</summary>
    public virtual LimitedResourceReceiverBase? NextSite => WantedSite;

    /// <summary>Whether paying at this site counts for the mission, even if the arrow leads to another.</summary>
    public virtual bool Counts(LimitedResourceReceiverBase site) => site == NextSite;

    /// <summary>A site that the player has to pay first. The card names it in place of the mission.</summary>
    public virtual LimitedResourceReceiverBase? FirstSite => null;

    /// <summary>The whole price of the wanted site, even while the player is in another level.</summary>
    public virtual IReadOnlyList<GameSettings.ResourceSet> WantedGoods => WantedSite?.ResourceSets ?? _farSite?.Price ?? [];

    /// <summary>How much of the goods the wanted site still takes.</summary>
    public virtual int GetPrice(ResourceType type) => WantedSite?.GetLeftAmount(type) ?? _farSite?.GetLeftAmount(type) ?? 0;

    /// <summary>How much of the goods the player keeps for the mission.</summary>
    public virtual int GetReserve(ResourceType type) => GetPrice(type);

    /// <summary>How much of the goods the player still has to get for the mission.</summary>
    public virtual int CountMissing(ResourceType type) => Math.Max(GetReserve(type) - Save.Backpack.GetResource(type), 0);

    /// <summary>How much of the goods the player still has to sell for the mission.</summary>
    public virtual int CountToSell(ResourceType type) => 0;

    /// <summary>Whether the mission needs these goods, to pay or to gather.</summary>
    public virtual bool AsksFor(ResourceType type) => GetPrice(type) > 0;

    /// <summary>Whether the backpack is too full to go on with the mission.</summary>
    public virtual bool LacksRoom => false;

    /// <summary>The price in coins of what the player is to buy, if the mission is about that.</summary>
    public virtual int? WantedCoins => null;

    /// <summary>How many coins the player still has to earn for the mission.</summary>
    public virtual int MissingCoins => !WasPerformed && WantedCoins is { } price ? Math.Max(price - Save.GetMoney(), 0) : 0;

    /// <summary>Whether the mission was done. Stays true when the value falls again.</summary>
    public bool WasPerformed
    {
        get => _wasPerformed;
        set
        {
            if (_wasPerformed == value)
                return;
            _wasPerformed = value;
            if (value)
                Performed?.Invoke();
        }
    }

    /// <summary>Whether the mission needs a room without rubbish.</summary>
    public virtual bool NeedsSweptRoom => false;

    /// <summary>Whether the mission is done. Some missions know this even before they begin.</summary>
    public virtual bool IsFulfilled => WasPerformed;

    /// <summary>Whether the mission is under way, and watches what the player does.</summary>
    public bool Initialized { get; private set; }

    public string TutorialId { get; private set; } = "";

    /// <summary>Whether the value is kept in the save.</summary>
    public bool UseCachedState { get; private set; }

    /// <summary>Whether only what happens after the start counts. Most conditions ignore this.</summary>
    public bool IgnorePreviousReachedTarget { get; private set; }

    protected static GameSaveData Save => GameSaveData.Current;

    protected IslandMissionLink? Link { get; private set; }

    public void Initialize(string tutorialId, IslandMissionLink? link, bool useCachedState, bool ignorePreviousReachedTarget)
    {
        (TutorialId, Link, UseCachedState, IgnorePreviousReachedTarget) = (tutorialId, link, useCachedState, ignorePreviousReachedTarget);
        // The link's text is said when the mission is done. Without this line, the building would say it as well, as soon as it is paid.
        link?.MessageHandler?.IsTaskOwner = true;
        OnPreInitialize();
        Initialized = true;
        if (useCachedState)
            CurrentValue = Save.GetTutorialStateValue(tutorialId);
        OnInitialize();
    }

    public void DeInitialize()
    {
        if (!Initialized)
            return;
        Initialized = false;
        _farSite = WantedSite is { IsFull: false } site ? new FarSite(site.ResourceSets, site.ResourceStorage.Content) : _farSite;
        StopFollowing();
        _goal = null;
        OnDeInitialize();
    }

    public void ForceComplete() => CurrentValue = TargetValue;
    public void UpdateHintArrow() => ShouldUpdateHintArrow?.Invoke();
    public void HideHintArrow() => ShouldHideHintArrow?.Invoke();

    /// <summary>What the camera shows and the arrow points at; none when there is nothing to show.</summary>
    public virtual Transform? GetCameraFocus(Transform? defaultTarget) => defaultTarget;

    /// <summary>The site of this level where the product is bought.</summary>
    public static Transform? GetCameraFocusByName(string name) => GetFocus(IslandMissionsSet.Instance?.GetResourceReceiversByName(name));

    /// <summary>The first site whose product has the mask in its name.</summary>
    public static Transform? GetCameraFocusByMask(string mask) => GetFocus(IslandMissionsSet.Instance?.GetResourceReceiversByMask(mask));

    /// <summary>The door of a house; its site while the house is not built.</summary>
    protected static Transform? FindDoor<TDoor>(Transform? site) where TDoor : Component, IScreenTrigger =>
        site?.GetComponentInParent<UnlockableByResource>(includeInactive: true)?.Object.GetComponentInChildren<TDoor>()?.Transform ?? site;

    /// <summary>How much of the goods is still to be paid at the site that lacks most of them.</summary>
    protected int GetHighestPrice(List<LimitedResourceReceiverBase> sites, ResourceType type)
    {
        var most = sites.Count == 0 && _farSite is { } far ? far.GetLeftAmount(type) : 0;
        foreach (var site in sites)
            most = site.IsFull ? most : Math.Max(most, site.GetLeftAmount(type));
        return most;
    }

    protected static int GetExperience(LimitedResourceReceiverBase? site) => site is { IsLockedByTutorial: true, IsFull: false } ? site.Experience : 0;

    protected virtual void UpdateTaskCardValue() => GameSession.Instance?.UpdateTaskCardValue(_currentValue);

    protected virtual void OnPreInitialize() { }

    /// <summary>Subscribes to what the condition watches, and counts what is already done.</summary>
    protected abstract void OnInitialize();

    protected abstract void OnDeInitialize();

    private static Transform? GetFocus(List<LimitedResourceReceiverBase>? sites) => sites is [var first, ..] ? first.CameraTarget : null;

    /// <summary>The price of a site in another level, and what the player has paid of it.</summary>
    private sealed record FarSite(List<GameSettings.ResourceSet> Price, ResourceStorageContainer Paid)
    {
        public int GetLeftAmount(ResourceType type) => Price.Find(part => part.Type == type) is { } part ? part.Count - Paid.GetResource(type) : 0;
    }
}
