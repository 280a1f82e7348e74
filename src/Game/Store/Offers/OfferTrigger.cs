namespace Tidemark.Game;

/// <summary>A place that offers something to a hero who stops there.</summary>
public abstract class OfferTrigger : BehaviourTrigger<PlayerCharacter>, IPlace
{
    /// <summary>The hero's waiting time also counts while somebody speaks, or a headline or reward is shown.</summary>
    public Attention Rivals => Attention.None;

    /// <summary>Whether there is something to offer now.</summary>
    protected virtual bool IsReady => true;

    /// <summary>Whether the player has just met another new thing, so that this offer opens only if he stays.</summary>
    protected virtual bool IsTooNew => false;

    public bool CanOpen(ResourceCollector visitor) => IsReady && Visit.IsSought(visitor, Transform);

    public float GetPatience(bool isHeldUp) => isHeldUp ? Intent.Waiting + Intent.Staying : IsTooNew ? Intent.Staying : Intent.Stopped;

    public void OnMeant(ResourceCollector visitor) => Offer();

    /// <summary>Called when the hero has stopped here to see the offer.</summary>
    protected abstract void Offer();

    /// <summary>To be called when the page has opened, so that it closes when the hero goes away.</summary>
    protected void Follow(IUIScreen page) => Visit.Current.Follow(this, page);

    protected sealed override void OnBeginInteraction(PlayerCharacter target) => Visit.Current.Enter(this, target.ResourceCollector);

    protected override void OnEndInteraction(PlayerCharacter target)
    {
        if (Targets.Count == 0)
            Visit.Current.Leave(this);
    }
}
