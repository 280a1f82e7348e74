namespace Tidemark.Game;

/// <summary>Knows whether the player has a subscription. Nobody has one before there is a store.</summary>
public sealed class SubscriptionHandler : Singleton<SubscriptionHandler>
{
    /// <summary>One began (true) or ended.</summary>
    public event Action<SubscriptionHandler, bool>? SubscriptionStateChanged { add { } remove { } }

    public bool HasAnySubscription => false;
}
