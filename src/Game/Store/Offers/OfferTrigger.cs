namespace Tidemark.Game;

/// <summary>A place that offers something on a page to the hero who stops before it. The page closes when he goes away.</summary>
public abstract class OfferTrigger : BehaviourTrigger<PlayerCharacter>, IPlace
{
    private const float Contact = 1.1f;                 // metres; so near to the place, the hero need not face it: running against it may have turned him aside

    /// <summary>A scene that the player still looks at does not delay the offer.</summary>
    public Attention Rivals => Attention.None;

    /// <summary>Whether there is something to offer yet. The hero may wait for it.</summary>
    protected virtual bool IsReady => true;

    /// <summary>Whether the player has just met something else that is new to him, such as another kind of offer. This one then opens only if he stays.</summary>
    protected virtual bool IsTooNew => false;

    public bool CanOpen(ResourceCollector visitor) => IsReady && Eye.IsFree(Attention.Fight)
        && ((Transform.Position - visitor.Transform.Position) with { Y = 0 } is var way && way.Length() < Contact || visitor.Faces(way) || Visit.IsGoal(Transform));

    public float GetPatience(bool isHeldUp) => isHeldUp ? Intent.Waiting + Intent.Staying : IsTooNew ? Intent.Staying : Intent.Stopped;

    public void OnMeant(ResourceCollector visitor) => Offer();

    /// <summary>Called when the hero has stopped here to see the offer.</summary>
    protected abstract void Offer();

    /// <summary>To be called when the page is there.</summary>
    protected void Follow(IUIScreen page) => Visit.Current.Follow(this, page);

    protected sealed override void OnBeginInteraction(PlayerCharacter target) => Visit.Current.Enter(this, target.ResourceCollector);

    protected override void OnEndInteraction(PlayerCharacter target)
    {
        if (Targets.Count == 0)
            Visit.Current.Leave(this);
    }
}
