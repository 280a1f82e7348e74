using System.Numerics;

namespace Tidemark.Game;

/// <summary>A chest that the player opens by walking up to it.</summary>
public sealed partial class OfferResource : BaseResource<OfferResourceType>, IPlace
{
    private const float Reach = 3;                      // metres from which the hero can open any chest
    private const float Touch = 1.2f;                   // metres from which a hero who runs at a free chest opens it
    private const float Straight = 30;                  // most degrees between the hero's way and the chest; at a wider angle he runs past it

    [Authored] private BaseOfferResourceAction _offerResourceAction = null!;
    [Authored] private float _lifetime = -1;            // seconds until an unopened chest is gone; below 0 it stays
    [Authored] private bool _isReady;                   // can be opened at once, as it stands in the level from the start

    private UpgradeType _upgradeType = UpgradeType.None;
    private bool _isOffered;
    private bool _isPresent;

    /// <summary>Raised when the chest is open. The listeners are forgotten when the factory hands the chest out again.</summary>
    public event Action? Opened;

    /// <param name="upgradeType">The tool that the chest offers; None for other chests.</param>
    public static OfferResource Create(OfferResourceType type, UpgradeType upgradeType, Vector3 position, string placement)
    {
        var offer = OfferResourceFactory.Instance.Create(type);
        offer.Initialize(upgradeType, position, placement);
        return offer;
    }

    /// <summary>Drops a chest that the player is owed. The debt stays until he opens it.</summary>
    public static void Create(Debt debt, Vector3 position) => Create(debt.Chest!.Value, UpgradeType.None, position, debt.From).StandFor(debt);

    /// <summary>Whether the player has looked into the chest and left its tool there.</summary>
    public bool WasRefused { get; private set; }

    /// <summary>Whether the chest asks for a payment. The hero then has to stop for it, as nobody wants to pay in passing.</summary>
    private bool IsOffer => Type == OfferResourceType.Tool;

    private static bool HasJustWorked => Doings.Current.HasWorkedWithin(Intent.Waiting);

    public bool CanOpen(ResourceCollector visitor) => !WasCollected && IsReadyToCollect() && !visitor.IsFighting && (GetWay(visitor).Length() < Reach || Visit.IsGoal(Transform)) && (!IsOffer || Visit.IsSought(visitor, Transform, WasRefused));

    /// <summary>The chest stays closed while the hero works, as chests often jump out beside his work.</summary>
    public float GetPatience(bool isHeldUp) => HasJustWorked ? float.PositiveInfinity : isHeldUp ? Intent.Waiting : Intent.Stopped;

    public bool IsEnteredBy(ResourceCollector visitor, Vector3 way) => !IsOffer && !HasJustWorked && GetWay(visitor) is var here && here.Length() < Touch && Vectors.IsWithin(way, here, Straight);

    public void OnMeant(ResourceCollector visitor) => Collect(visitor.Transform);

    /// <summary>Lets the chest wait again where it stands, in case the player changes his mind.</summary>
    public void Refuse()
    {
        PutBack();
        (WasRefused, _isOffered) = (true, false);
        Visit.Current.Refuse();
        if (_lifetime > 0)
            HideAndDestroy(_lifetime);
    }

    /// <summary>From now on, the chest no longer keeps other chests from jumping out.</summary>
    public void NoteOpened()
    {
        if (_isPresent)
            State.Present--;
        _isPresent = false;
    }

    /// <summary>If the chest holds a tool and was never opened, no other chest offers a tool for a while.</summary>
    public override void Destroy()
    {
        var isLeft = _isOffered && !WasCollected && Type == OfferResourceType.Tool;
        _isOffered = false;
        base.Destroy();
        if (isLeft)
            PlayerActiveBoostController.Instance?.CreateOffer(_upgradeType);
    }

    /// <summary>The debt ends only once the chest is open, so a player who leaves before that is still owed it.</summary>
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

    private Vector3 GetWay(ResourceCollector visitor) => (Transform.Position - visitor.Transform.Position) with { Y = 0 };

    private void Initialize(UpgradeType upgradeType, Vector3 position, string placement)
    {
        Initialize(position, ResourceBehaviourType.Default, placement);
        (_upgradeType, _isOffered, WasRefused, Opened) = (upgradeType, true, false, null);
        _offerResourceAction.Initialize(upgradeType);
        if (_lifetime > 0)
            HideAndDestroy(_lifetime);
    }
}
