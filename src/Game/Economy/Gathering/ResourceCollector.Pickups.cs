namespace Tidemark.Game;

// Taking what lies on the ground.
public sealed partial class ResourceCollector
{
    private const float Beside = 1.1f;              // metres; the hero takes back what he has thrown away only when he stands so near to it
    private const float LookTime = 0.5f;            // seconds between two checks whether a mission still keeps the free room for other goods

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

    /// <summary>Hands the collector a pickup from afar. Only a collector that does not gather by itself takes it.</summary>
    /// <param name="ignoreRules">Whether the collector takes the pickup even if it gathers by itself or usually takes other goods.</param>
    public void ForceCollectResource(IBaseResource pickup, bool ignoreRules)
    {
        if (ignoreRules || _notWasteResources && IsValidTarget(pickup))
            WaitFor(pickup);
    }

    /// <summary>Lets the collector take only this kind of goods from now on.</summary>
    public void TakeOnly(ResourceType type) => _resourceMask = [type];

    /// <summary>
    /// The room for goods on the ground. The player's backpack keeps some places free for what his mission still lacks, but none for the mission
    /// after it: the wood that he has just cut would stay on the ground beside a backpack with room, and he could not know why.
    /// </summary>
    public int CountRoomFor(ResourceType type) => !IsPlayer ? CountPlace(type)
        : Needs.Of(type).IsUseful ? BagRoom.CountForWork(type) : BagRoom.CountBeside(type, BagRoom.CountTaken(type, looksAhead: false));

    /// <summary>The room for pickups that follow the hero by themselves. A fair part stays free, or he would reach the next island with a full backpack.</summary>
    public int CountRoomForStray(ResourceType type) => Needs.Of(type).IsUseful ? CountRoomFor(type) : BagRoom.CountBeside(type, int.MaxValue);

    /// <summary>The room for goods from a store. Some places stay free for other goods, or the backpack would fill up while the hero only stands there.</summary>
    /// <param name="leavesAll">Whether all places that other goods will need stay free, even if the mission needs the goods from the store, too.</param>
    public int CountRoomForStock(ResourceType type, bool leavesAll) =>
        IsPlayer && (leavesAll || !Needs.Of(type).IsUseful) ? BagRoom.CountBeside(type, BagRoom.CountTaken(type, looksAhead: true), leavesAll) : CountPlace(type);

    /// <summary>All the free room for these goods, with no places kept for others.</summary>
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
            // What the hero throws away may land at his feet. If he has stood there for a while, he takes it back only after he has moved.
            yield return Wait.Until(() => StandTime < Intent.Waiting);
            yield return Wait.Until(() => HasComeFor(unwanted));
        }
        // Another collector may have waited for the pickup, too, and have taken it.
        if (!pickup.WasCollected)
            Take(pickup);
        // A hero who had no room for these goods gets them as soon as he has, without walking up to them again.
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
            // The backpack has room, but it is kept for the task. A player who waits beside the goods wonders why the hero leaves them.
            if (!isExplained && RestTime > Intent.Waiting && Doings.Current.Business == Business.Roam)
            {
                isExplained = true;
                UIInventoryButton.Instance?.HaveNoPlace(goods.Type, hasComeForIt: true);
            }
            yield return Wait.Seconds(LookTime);
        }
        GiveUp(pickup);
    }

    /// <summary>Whether the hero wants back what he threw away: he stands beside it, and his mission needs it or he does nothing else there.</summary>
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
        // Only the player takes a part of a pickup. Workers take all of it or nothing.
        if (!fits && !IsPlayer)
            return;
        if (fits)
            goods.Collect(Transform);
        else if (amount > 0)
            goods.TakePart(amount);
        if (amount > 0)
        {
            // Forced: the amount fits already, and the last goods that a mission lacks may exceed the limit of the backpack.
            ResourceStorage.AddResource(goods.Type, amount, goods.Placement, force: true);
            ShowTaken(GameSettings.Instance.GetResourceIcon(goods.Type), amount);
        }
        // The rest is refused only now, so that listeners find the backpack full.
        if (!fits)
            goods.CantCollect();
    }

    /// <summary>Shows beside the collector how much it has taken. Each kind of goods has one number, which counts on.</summary>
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
