namespace Tidemark.Game;

/// <summary>Asks the player to pay the site that the mission's <see cref="IslandMissionLink"/> names.</summary>
public class PurchaseMissionCondition : MissionCondition
{
    /// <summary>The site that the player has to pay, while the mission runs.</summary>
    public LimitedResourceReceiverBase? ResourceReceiver { get; set; }

    public override float BegunShare => ResourceReceiver?.GetFillAmount() ?? 0;

    public override LimitedResourceReceiverBase? WantedSite => ResourceReceiver;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => ResourceReceiver?.CameraTarget ?? defaultTarget;

    protected override void OnInitialize()
    {
        ResourceReceiver = FindSite(Link);
        if (ResourceReceiver is not { } site)
            return;
        site.Full += OnResourceReceiverFull;
        if (Link!.LockInteractableObjects)
            site.IsLockedByTutorial = true;
        if (site.IsFull)
            OnResourceReceiverFull();
    }

    protected override void OnDeInitialize()
    {
        if (ResourceReceiver is not { } site)
            return;
        site.Full -= OnResourceReceiverFull;
        site.IsLockedByTutorial = false;
        ResourceReceiver = null;
    }

    protected virtual void OnResourceReceiverFull() => CurrentValue = 1;

    internal static LimitedResourceReceiverBase? FindSite(IslandMissionLink? link) =>
        link?.GetInteractableComponent<LimitedResourceReceiverBase>() ?? link?.GetInteractableComponent<UnlockableByResource>()?.Receiver;
}
