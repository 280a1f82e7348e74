namespace Tidemark.Game;

// Taking what lies on the ground.
public sealed partial class ResourceCollector
{
    private const float Beside = 1.1f;              // metres from which the hero takes back what he has thrown away
    private const float LookTime = 0.5f;            // seconds between two checks whether the hero has room for goods that wait for him

    private readonly Dictionary<IBaseResource, Routine> _resourcesToCollect = [];
    private Action<ITriggerTarget>? _onPickupGone;

    public override bool IsValidTarget(IBaseResource target) =>
        !target.WasCollected && (_resourceMask.Count == 0 || target is Resource { Type: var type } && _resourceMask.Contains(type));

    public override void OnBeginInteraction(IBaseResource target)
    {
        if (target is OfferResource chest)
            Visit.Current.Enter(chest, this);
        else if (!_notWasteResources)
            WaitFor(target);
    }

    public override void OnEndInteraction(IBaseResource target)
    {
        if (target is OfferResource chest)
            Visit.Current.Leave(chest);
        else if (!_notWasteResources && !target.DontWaste(this))
            GiveUp(target);
    }

    /// <summary>Hands the collector a pickup, wherever it lies.</summary>
    /// <param name="ignoreRules">If true, any collector takes the pickup. If false, a worker takes it if he gathers such goods, but the hero has to walk up to it.</param>
    public void ForceCollectResource(IBaseResource pickup, bool ignoreRules)
    {
        if (ignoreRules || _notWasteResources && IsValidTarget(pickup))
            WaitFor(pickup);
    }

    public void TakeOnly(ResourceType type) => _resourceMask = [type];

    /// <summary>How many of these goods the collector has room to pick up from the ground. The hero may keep some of his backpack free for what his mission still lacks.</summary>
    public int CountRoomFor(ResourceType type) => !IsPlayer ? CountPlace(type)
        : Needs.Of(type).IsUseful ? BagRoom.CountForWork(type) : BagRoom.CountBeside(type, BagRoom.CountTaken(type, looksAhead: false));

    /// <summary>The room for goods that come to the hero by themselves. They must not fill up his backpack, unless he needs them.</summary>
    public int CountRoomForStray(ResourceType type) => Needs.Of(type).IsUseful ? CountRoomFor(type) : BagRoom.CountBeside(type, int.MaxValue);

    /// <summary>The room for goods from a store. Some of the backpack may stay free for goods that the hero needs more.</summary>
    /// <param name="leavesAll">Whether all the room that those other goods will need stays free, and not only a part of it.</param>
    public int CountRoomForStock(ResourceType type, bool leavesAll) =>
        IsPlayer && (leavesAll || !Needs.Of(type).IsUseful) ? BagRoom.CountBeside(type, BagRoom.CountTaken(type, looksAhead: true), leavesAll) : CountPlace(type);

    /// <summary>All the free room for these goods, with none kept for others.</summary>
    public int CountPlace(ResourceType type) => IsPlayer ? BagRoom.Count(type) : ResourceStorage.GetAvailablePlace(type);

    private void WaitFor(IBaseResource pickup)
    {
        if (!SceneObject.IsActiveInHierarchy || _resourcesToCollect.ContainsKey(pickup))
            return;
        (pickup as Resource)?.InitiateCollect(this, true);
        if (pickup is ITriggerTarget leaving)
            leaving.Disabled += _onPickupGone ??= gone => GiveUp((IBaseResource)gone);
        var routine = StartRoutine(CollectResource(pickup));
        // The routine runs for a tick at least, so it cannot have ended before it is noted here.
        _resourcesToCollect.Add(pickup, routine);
    }

    private void GiveUp(IBaseResource pickup)
    {
        if (!_resourcesToCollect.Remove(pickup, out var routine))
            return;
        StopRoutine(routine);
        if (pickup is ITriggerTarget leaving)
            leaving.Disabled -= _onPickupGone;
        (pickup as Resource)?.InitiateCollect(this, false);
    }

    private void GiveUpAll()
    {
        while (_resourcesToCollect.Count > 0)
            GiveUp(_resourcesToCollect.Keys.First());
    }

    private IEnumerator<Wait> CollectResource(IBaseResource pickup)
    {
        do
            yield return Wait.Frame;
        while (!pickup.IsReadyToCollect());
        if (IsPlayer && pickup is Resource { IsThrownAway: true } unwanted)
        {
            // What the hero throws away may land at his feet, and he must not take it back at once.
            yield return Wait.Until(() => StandTime < Intent.Waiting);
            yield return Wait.Until(() => HasComeFor(unwanted));
        }
        // Another collector may have waited for the pickup, too, and have taken it.
        if (!pickup.WasCollected)
            Take(pickup);
        // A hero who stays beside goods that the save keeps for him gets them as soon as he has room.
        var isExplained = false;
        while (IsPlayer && pickup is Resource { IsOwed: true, WasCollected: false } goods)
        {
            yield return Wait.Until(() => goods.WasCollected || CountPlace(goods.Type) > 0);
            if (goods.WasCollected)
                break;
            if (CountRoomFor(goods.Type) > 0)
            {
                Take(goods);
                continue;
            }
            // The free room is kept for other goods. A player who waits here would wonder why the hero takes nothing.
            if (!isExplained && RestTime > Intent.Waiting && Doings.Current.Business == Business.Roam)
            {
                isExplained = true;
                UIInventoryButton.Instance?.HaveNoPlace(goods.Type, hasComeForIt: true);
            }
            yield return Wait.Seconds(LookTime);
        }
        GiveUp(pickup);
    }

    /// <summary>Whether the hero seems to want back what he has thrown away.</summary>
    private bool HasComeFor(Resource goods) => StandingOnPlace && ((goods.Transform.Position - Transform.Position) with { Y = 0 }).Length() < Beside
        && (Needs.Of(goods.Type).IsUseful || StandTime > Intent.Waiting && !HasWorkedHere && Doings.Current.Site is null);

    private void Take(IBaseResource pickup)
    {
        if (pickup is not Resource goods)
            pickup.Collect(Transform);
        else if (!GameSurroundings.Current.IsIntroScene)
            Store(goods);
        // In the prologue the goods only fly to the hero; nothing is kept.
        else if (IsPlayer)
            goods.Collect(Transform);
    }

    private void Store(Resource goods)
    {
        var isForced = IsPlayer && goods.Placement.Contains(ResourceStorage.UnlimitResourcePlacementMask, StringComparison.Ordinal) || goods.DontWaste(this);
        var amount = isForced ? goods.Amount : Math.Min(goods.Amount, CountRoomFor(goods.Type));
        var fits = amount == goods.Amount;
        // Workers take all of a pickup or nothing.
        if (!fits && !IsPlayer)
            return;
        if (fits)
            goods.Collect(Transform);
        else if (amount > 0)
            goods.TakePart(amount);
        if (amount > 0)
        {
            // The amount may exceed the limit of the backpack, such as with the last goods that a mission lacks.
            ResourceStorage.AddResource(goods.Type, amount, goods.Placement, force: true);
            ShowTaken(GameSettings.Instance.GetResourceIcon(goods.Type), amount);
        }
        // This comes last, as the room that is left decides what the player is told.
        if (!fits)
            goods.CantCollect();
    }

    public void ShowTaken(Sprite? icon, int amount)
    {
        foreach (var counter in CollectResourceCounterFactory.Instance.ActiveProducts)
        {
            if (counter.IsFor(this, icon))
            {
                counter.AddCount(amount);
                return;
            }
        }
        CollectResourceCounter.Create(this, amount).ShowIcon(icon);
    }
}
