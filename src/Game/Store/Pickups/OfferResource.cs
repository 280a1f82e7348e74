using System.Numerics;

namespace Tidemark.Game;

/// <summary>A chest that the player opens by walking up to it. Some jump out while he works.</summary>
public sealed partial class OfferResource : BaseResource<OfferResourceType>
{
    [Authored] private BaseOfferResourceAction _offerResourceAction = null!;
    [Authored] private float _lifetime = -1;            // seconds until an unopened one is gone; below 0 it stays
    [Authored] private bool _isReady;                   // for one that stands in a level

    private UpgradeType _upgradeType = UpgradeType.None;
    private bool _isOffered;
    private bool _isPresent;

    /// <summary>What was in it has come out. Forgotten when the chest is used again.</summary>
    public event Action? Opened;

    /// <summary>Lets one jump out, whether or not its time has come.</summary>
    /// <param name="upgradeType">The tool that it offers; None for other chests.</param>
    public static OfferResource Create(OfferResourceType type, UpgradeType upgradeType, Vector3 position, string placement)
    {
        var offer = OfferResourceFactory.Instance.Create(type);
        offer.Initialize(upgradeType, position, placement);
        return offer;
    }

    /// <summary>Lets one fall that the player is owed. He is until it is open.</summary>
    public static void Create(Debt debt, Vector3 position) => Create(debt.Chest!.Value, UpgradeType.None, position, debt.From).StandFor(debt);

    /// <summary>Whether it opens only to who has come for it: the screen of a tool or a bag would stop him at his work or on his way.</summary>
    public bool IsForVisitors => Type is OfferResourceType.Tool or OfferResourceType.Gold;

    /// <summary>The player has looked into it and left its tool there.</summary>
    public bool WasRefused { get; private set; }

    /// <summary>It waits once more, in case he thinks better of it. That his answer was no is known already.</summary>
    public void Refuse()
    {
        PutBack();
        (WasRefused, _isOffered) = (true, false);
        if (_lifetime > 0)
            HideAndDestroy(_lifetime);
    }

    /// <summary>An empty chest may stay, but it keeps no other from jumping out.</summary>
    public void NoteOpened()
    {
        if (_isPresent)
            State.Present--;
        _isPresent = false;
    }

    /// <summary>A tool that the player has left lying is still on offer for a while.</summary>
    public override void Destroy()
    {
        var isLeft = _isOffered && !WasCollected && Type == OfferResourceType.Tool;
        _isOffered = false;
        base.Destroy();
        if (isLeft)
            PlayerActiveBoostController.Instance?.CreateOffer(_upgradeType);
    }

    /// <summary>Who goes away while it opens finds it closed again.</summary>
    protected override int Units => 0;

    protected override void OnEnabled()
    {
        (_isPresent, State.Present) = (true, State.Present + 1);
        if (_isReady)
            SetReadyToCollect();
    }

    protected override void OnDisabled()
    {
        NoteOpened();
        base.OnDisabled();
    }

    protected override void OnCollected(Transform target)
    {
        NoteOpened();
        _offerResourceAction.OnCollected();
        Settle(1);
        Opened?.Invoke();
    }

    private void Initialize(UpgradeType upgradeType, Vector3 position, string placement)
    {
        Initialize(position, ResourceBehaviourType.Default, placement);
        (_upgradeType, _isOffered, WasRefused, Opened) = (upgradeType, true, false, null);
        _offerResourceAction.Initialize(upgradeType);
        if (_lifetime > 0)
            HideAndDestroy(_lifetime);
    }
}
