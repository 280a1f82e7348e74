using System.Numerics;

namespace Tidemark.Game;

// How goods get from the bag to the site.
public abstract partial class LimitedResourceReceiverBase
{
    private const float BlueprintFlightTime = 0.75f;        // seconds, like the next
    private const float RevealTime = 0.15f;
    private const float RingRadius = 1.35f;                 // metres, with his feet on it
    private const float ReadingTime = 3;                    // for who stands where a site appears
    private const float MeaningTime = 2;                    // for who has surely come to pay
    private const int Handful = 10;                         // one part in so many of what is missing

    private ResourceCollector? _payer;
    private Routine? _receivingRoutine;
    private double _appearedAt;
    private Routine? _reveal;                               // goes on when the payer walks off

    /// <summary>Behind a window nobody would see what rises here.</summary>
    private static bool IsHidden => UIScreenLayout.Screens.Count > 0;

    /// <summary>Whether he has come to pay here, and not only stepped on its edge or given all he had.</summary>
    public bool IsPaidBy(ResourceCollector collector) => collector == _payer && collector.IsPaying(this) && !IsPassedOver(collector);

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        if (!IsLockedByParrent && _payer is null && !IsSettled)
            BeginReceiving(target);
    }

    protected override void OnEndInteraction(ResourceCollector target)
    {
        if (target == _payer)
        {
            StopReceiving();
            // Who waited behind him goes on.
            if (Targets.Count > 0 && IsActiveAndEnabled)
                OnBeginInteraction(Targets[0]);
        }
        base.OnEndInteraction(target);
    }

    private void BeginReceiving(ResourceCollector collector)
    {
        _payer = collector;
        PayerCame?.Invoke();
        if (IsInitialized)
            collector.Lock(this);
        _receivingRoutine = StartRoutine(ReceivingRoutine(collector));
    }

    private void StopReceiving()
    {
        if (_payer is not { } payer)
            return;
        _payer = null;
        payer.Unlock(this);
        StopRoutine(_receivingRoutine);
        _receivingRoutine = null;
    }

    private IEnumerator<Wait> ReceivingRoutine(ResourceCollector collector)
    {
        // A site without its blueprint waits here until the player has bought it.
        while (!IsInitialized || !collector.IsAvailable(this) || IsHidden)
            yield return Wait.Frame;
        collector.Lock(this);
        if (BlueprintRequired && !BlueprintUsed)
        {
            Save.UseBlueprintProduct(_productId);
            _reveal = StartRoutine(RevealBlueprint(collector));
        }
        while (_reveal is { IsRunning: true })
            yield return Wait.Frame;
        _priceCanvasgroup?.Alpha = 1;

        var (pace, isToolShown) = (new TransferPace(), false);
        while (!IsFull)
        {
            // Who begins the game here has not stopped here.
            if (!IsHidden && collector.StandingOnPlace && GameSession.Instance is not { IsRunning: false } && !IsPassedOver(collector) && !IsSurprised(collector)
                && (!collector.IsTakenAway || MissionsManager.Counts(this)))
            {
                var hasMoved = TryReceive(collector, pace.Step);
                pace.Count(hasMoved);
                if (hasMoved)
                {
                    // It may have taken nothing at first, and then nothing shall draw him away.
                    collector.Lock(this);
                    if (!isToolShown && _tool != CharacterAction.None)
                        collector.SelectTool(_tool);
                    isToolShown = true;
                }
                else
                {
                    collector.Unlock(this);
                    if (FindOtherPayer() is { } next)
                    {
                        BeginReceiving(next);
                        yield break;
                    }
                    if (FindKept(collector) is { } kept && !IsFreeToPay(collector))
                        TellWhatIsKept(collector, kept);
                }
            }
            if (!IsFull)
                yield return Wait.Seconds(collector.ExchangeInterval);
        }
        collector.Unlock(this);
        collector.NoteBuilt();
        _payer = null;
        _receivingRoutine = null;
        JustPurchased = true;
        GameEventLog.Log(GameEventType.ProductPurchase, _productId, GetType().Name);
        Purchase();
    }

    /// <summary>
    /// Who is led here need not be exact. All others pay for land only with their feet in its ring, or once they have waited on its edge,
    /// and who has just built something else here has come for that, unless he stays.
    /// </summary>
    private bool IsPassedOver(ResourceCollector collector) => collector.IsPlayer && !MissionsManager.IsGoal(this)
        && (collector.HasJustBuilt || IsLand && Vector3.Distance(collector.Transform.Position, Transform.Position) > RingRadius && !MeansToPay(collector));

    /// <summary>He stands here for nothing else.</summary>
    private static bool MeansToPay(ResourceCollector collector) => collector.RestTime > MeaningTime && !collector.IsAtWork;

    /// <summary>Who stood here before the site did has not read yet what it is.</summary>
    private bool IsSurprised(ResourceCollector collector) =>
        collector.IsPlayer && World.Clock.Time - _appearedAt is < ReadingTime and var age && collector.StandTime > age;

    /// <summary>Somebody else who stands here and gives what the first one does not.</summary>
    private ResourceCollector? FindOtherPayer()
    {
        for (var i = 0; Targets.Count > 1 && i < Targets.Count; i++)
        {
            foreach (var part in ResourceSets)
            {
                if (GetLeftAmount(part.Type) > 0 && CountSpare(Targets[i], part.Type) > 0)
                    return Targets[i];
            }
        }
        return null;
    }

    /// <summary>One step: up to so many units of each part of the price.</summary>
    private bool TryReceive(ResourceCollector collector, int step)
    {
        var hasMoved = false;
        foreach (var part in ResourceSets)
        {
            var bag = collector.ResourceStorage;
            var owned = Save.IsResourceReceiversDevMode ? int.MaxValue : CountSpare(collector, part.Type);
            var amount = Math.Min(step, Math.Min(owned, GetLeftAmount(part.Type)));
            if (amount <= 0 || ResourceStorage.AddResource(part.Type, amount, bag.PlacementId) is not (var added and > 0))
                continue;
            bag.RemoveResource(part.Type, added, PlacementId);
            ResourceView.Create(part.Type, collector, this, OnViewArrived);
            hasMoved = true;
        }
        return hasMoved;
    }

    private int CountSpare(ResourceCollector collector, ResourceType type)
    {
        if (MissionsManager.Counts(this))
            return collector.ResourceStorage.GetResource(type);
        return collector.CountSpare(type, MeansToPay(collector) && IsFreeToPay(collector) ? 0 : GetReserve(type));
    }

    /// <summary>He has all that is still missing here, or his task has no use for it yet. Who has gathered all for a monument only fetches its plan.</summary>
    private bool IsFreeToPay(ResourceCollector collector)
    {
        if (MissionsManager.WaitsForPlan)
            return MissionsManager.CountMissingPlaces() > 0;
        foreach (var part in ResourceSets)
        {
            if (GetLeftAmount(part.Type) > collector.ResourceStorage.GetResource(part.Type))
                return false;
        }
        return true;
    }

    /// <summary>He has some of what is still missing here, but his task asks for it. Nobody wonders about a handful.</summary>
    private ResourceType? FindKept(ResourceCollector collector)
    {
        foreach (var part in ResourceSets)
        {
            if (GetLeftAmount(part.Type) is var left && left > 0 && collector.ResourceStorage.GetResource(part.Type) is var held && held > 0 && held >= left / Handful)
                return part.Type;
        }
        return null;
    }

    private void OnViewArrived(ResourceType type) => ResourceViewReceived?.Invoke(type);

    private IEnumerator<Wait> RevealBlueprint(ResourceCollector collector)
    {
        var indicator = GetLockIndicator();
        indicator.SceneObject.SetActive(true);
        BlueprintResourceView.Create(_productId, collector, this);
        yield return Wait.Seconds(BlueprintFlightTime);
        CustomVfx.Create(CustomVfxType.FxFirePoof, indicator.Transform.Position);
        indicator.SceneObject.SetActive(false);
        _priceCanvasgroup?.Alpha = 1;
        yield return Wait.Seconds(RevealTime);
    }
}
