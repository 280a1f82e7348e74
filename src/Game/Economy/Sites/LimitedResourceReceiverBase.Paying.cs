using System.Numerics;

namespace Tidemark.Game;

// How goods get from the backpack to the site.
public abstract partial class LimitedResourceReceiverBase
{
    private const float BlueprintFlightTime = 0.75f;        // seconds
    private const float RevealTime = 0.15f;                 // seconds from the landing of the blueprint until the hero pays
    private const float RingRadius = 1.35f;                 // metres from the middle of a pad for new land. Farther out the hero pays only after a while, unless his task leads here

    private ResourceCollector? _payer;
    private Routine? _receivingRoutine;
    private Routine? _reveal;                               // brings the blueprint to the site, even if the hero walks away meanwhile

    /// <summary>Whether the site has to wait, as the player would not see what becomes of his goods.</summary>
    private bool IsHidden => Eye.IsOn(Attention.Screen) || Eye.IsOn(Attention.Camera) && !Guide.Counts(this);

    /// <summary>Whether this site takes the collector's goods, or is about to.</summary>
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
            // Another collector who stands here pays next.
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
        // A site takes nothing before the player has bought the blueprint that it needs.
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
            if (!IsHidden && collector.IsAvailable(this) && collector.HasComeTo(this) && !IsPassedOver(collector))
            {
                var hasMoved = TryReceive(collector, pace.Step);
                pace.Count(hasMoved);
                if (hasMoved)
                {
                    // While the collector had nothing to give, he was free to pay at another site. Now he pays here again.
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
                    if (ResourceSets.Find(part => GetLeftAmount(part.Type) > 0 && collector.ResourceStorage.GetResource(part.Type) > 0) is { } kept)
                        TellWhatIsKept(collector, kept.Type, GetPatience(collector));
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

    /// <summary>Whether the hero has probably come for something else, so that the site takes nothing from him yet.</summary>
    private bool IsPassedOver(ResourceCollector collector) => collector.IsPlayer && !Guide.IsGoal(this)
        && (collector.IsDistractedFrom(this) || IsLand && Vector3.Distance(collector.Transform.Position, Transform.Position) > RingRadius && collector.RestTime < Intent.Staying);

    /// <summary>Another collector on the site who has something to give.</summary>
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

    /// <summary>Takes up to <paramref name="step"/> units of each part of the price.</summary>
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

    /// <summary>How much of these goods the collector gives here. The hero keeps what his mission needs elsewhere, unless he stays for long.</summary>
    private int CountSpare(ResourceCollector collector, ResourceType type) => Guide.Counts(this) ? collector.ResourceStorage.GetResource(type)
        : collector.CountSpare(type, collector.InsistsOn(this, GetPatience(collector)) ? 0 : Needs.Of(type).Reserved);

    /// <summary>Seconds after which a resting hero gives even what his mission needs elsewhere. They are fewer if he can pay all that the site lacks.</summary>
    private float GetPatience(ResourceCollector collector) =>
        ResourceSets.TrueForAll(part => GetLeftAmount(part.Type) <= collector.ResourceStorage.GetResource(part.Type)) ? Intent.Waiting + Intent.Staying : Intent.Insisting;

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
