using System.Numerics;

namespace Tidemark.Game;

// Taking what lies on the ground.
public sealed partial class ResourceCollector
{
    private const float Beside = 1.1f;              // metres to what he has thrown away
    private const float VisitReach = 1.5f;          // metres to a chest at which he stops, like the next
    private const float TouchReach = 0.8f;          // to one into which he walks
    private const float LookTime = 0.5f;            // seconds from look to look whether his task needs the room no longer

    private readonly Dictionary<IBaseResource, Routine> _resourcesToCollect = [];
    private Action<ITriggerTarget>? _onPickupGone;

    public override bool IsValidTarget(IBaseResource target) =>
        !target.WasCollected && (_resourceMask.Count == 0 || target is Resource { Type: var type } && _resourceMask.Contains(type));

    public override void OnBeginInteraction(IBaseResource target)
    {
        if (!_notWasteResources)
            WaitFor(target);
    }

    public override void OnEndInteraction(IBaseResource target)
    {
        if (!_notWasteResources && !target.DontWaste(this))
            GiveUp(target);
    }

    /// <summary>Hands it a pickup from afar, which it takes if that is its way.</summary>
    /// <param name="ignoreRules">It must take it.</param>
    public void ForceCollectResource(IBaseResource pickup, bool ignoreRules)
    {
        if (ignoreRules || _notWasteResources && IsValidTarget(pickup))
            WaitFor(pickup);
    }

    /// <summary>Teaches it to see nothing else.</summary>
    public void TakeOnly(ResourceType type) => _resourceMask = [type];

    /// <summary>What the player only comes across leaves him some room for what his task still lacks.</summary>
    public int CountRoomFor(ResourceType type) => !IsPlayer ? CountPlace(type)
        : Needs.Of(type).IsUseful ? BagRoom.CountForWork(type) : BagRoom.CountBeside(type, BagRoom.CountTaken(type));

    /// <summary>What comes after him by itself leaves a fair part free, as nobody knows what the next island asks for: he would land there with a full backpack.</summary>
    public int CountRoomForStray(ResourceType type) => Needs.Of(type).IsUseful ? CountRoomFor(type) : BagRoom.CountBeside(type, int.MaxValue);

    /// <summary>What a store hands out leaves some also for what comes next: it would fill his backpack while he only stands there.</summary>
    /// <param name="leavesAll">All the room that this will take, also where the goods are of use.</param>
    public int CountRoomForStock(ResourceType type, bool leavesAll) =>
        IsPlayer && (leavesAll || !Needs.Of(type).IsUseful) ? BagRoom.CountBeside(type, BagRoom.CountTaken(type), leavesAll) : CountPlace(type);

    /// <summary>All the room that there is for what is handed to him.</summary>
    public int CountPlace(ResourceType type) => IsPlayer ? BagRoom.Count(type) : ResourceStorage.GetAvailablePlace(type);

    private void WaitFor(IBaseResource pickup)
    {
        if (!SceneObject.IsActiveInHierarchy || _resourcesToCollect.ContainsKey(pickup))
            return;
        (pickup as Resource)?.InitiateCollect(this, true);
        if (pickup is ITriggerTarget leaving)
            leaving.Disabled += _onPickupGone ??= gone => GiveUp((IBaseResource)gone);
        var routine = StartRoutine(CollectResource(pickup));
        // It waits for a tick at least, so it is still waiting now.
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
        while (pickup is OfferResource { IsForVisitors: true } chest)
        {
            yield return Wait.Until(() => IsVisiting(chest));
            if (!chest.WasCollected)
                Take(chest);
            // Who leaves the tool there has to come anew; a chest that goes ends this by itself.
            yield return Wait.Until(() => !chest.WasCollected && GetDistance(chest) > VisitReach);
        }
        if (IsPlayer && pickup is Resource { IsThrownAway: true } unwanted)
        {
            // It may have come down at his feet.
            yield return Wait.Until(() => StandTime < Intent.Waiting);
            yield return Wait.Until(() => HasComeFor(unwanted));
        }
        // Another collector may have waited for it too.
        if (!pickup.WasCollected)
            Take(pickup);
        // Who stands there and makes room need not come again.
        while (IsPlayer && pickup is Resource { IsOwed: true, WasCollected: false } goods)
        {
            yield return Wait.Until(() => goods.WasCollected || CountPlace(goods.Type) > 0);
            if (goods.WasCollected)
                break;
            if (CountRoomFor(goods.Type) > 0)
                Take(goods);
            else
                yield return Wait.Seconds(LookTime);
        }
        GiveUp(pickup);
    }

    /// <summary>Who works or pays there has not, unless his task lacks it.</summary>
    private bool HasComeFor(Resource goods) => StandingOnPlace && GetDistance(goods) < Beside
        && (Needs.Of(goods.Type).IsUseful || StandTime > Intent.Waiting && !HasWorkedHere && Doings.Current.Site is null);

    /// <summary>Who only fells the tree beside it is not, nor who fights or walks past one that he has looked into.</summary>
    private bool IsVisiting(OfferResource chest) => IsAtPeace && GetDistance(chest) is var distance
        && (distance < TouchReach && !chest.WasRefused || distance < VisitReach && StandingOnPlace && !Doings.Current.HasWorkedWithin(Intent.Waiting));

    /// <summary>Foes that only stand about need not keep him from a chest, once he has waited for them.</summary>
    private bool IsAtPeace => !Doings.Current.IsInDanger || StandTime > Intent.Waiting && Doings.Current.Business != Business.Fight;

    private float GetDistance(Component pickup) => Vector3.Distance(pickup.Transform.Position with { Y = 0 }, Transform.Position with { Y = 0 });

    private void Take(IBaseResource pickup)
    {
        if (pickup is not Resource goods)
            pickup.Collect(Transform);
        else if (!GameSurroundings.Current.IsIntroScene)
            Store(goods);
        // In the prologue the goods only fly; nothing of it is kept.
        else if (IsPlayer)
            goods.Collect(Transform);
    }

    private void Store(Resource goods)
    {
        var isForced = IsPlayer && goods.Placement.Contains(ResourceStorage.UnlimitResourcePlacementMask, StringComparison.Ordinal) || goods.DontWaste(this);
        var amount = isForced ? goods.Amount : Math.Min(goods.Amount, CountRoomFor(goods.Type));
        var fits = amount == goods.Amount;
        // Only the player bothers about a part.
        if (!fits && !IsPlayer)
            return;
        if (fits)
            goods.Collect(Transform);
        else if (amount > 0)
            goods.TakePart(amount);
        if (amount > 0)
        {
            // It was measured already, and the last that his task lacks may go beyond the limit.
            ResourceStorage.AddResource(goods.Type, amount, goods.Placement, force: true);
            ShowTaken(GameSettings.Instance.GetResourceIcon(goods.Type), amount);
        }
        // Whoever hears of it shall find the bag full.
        if (!fits)
            goods.CantCollect();
    }

    /// <summary>Each kind has one number, which counts on.</summary>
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
