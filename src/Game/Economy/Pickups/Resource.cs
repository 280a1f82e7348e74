using System.Numerics;

namespace Tidemark.Game;

/// <summary>A pickup of goods. A golden one counts five times.</summary>
public sealed partial class Resource : BaseResource<ResourceType>
{
    private const float LyingTime = 10;             // seconds before a pickup may vanish
    private const float CallingDistance = 40;       // metres from which goods that the hero has left lying still follow him
    private const float TouchReach = 2.8f;          // metres; goods that lie so near are in the hero's reach
    private const float StrideReach = 5.5f;         // metres from which goods that were just knocked loose fly to a hero who needs them
    private const int GoldenFactor = 5;

    [Authored] private int _mainMaterialIndex;
    [Authored] private int _flashMaterialIndex = 1;
    [Authored] private Renderer? _meshRenderer;
    [Authored] private Color _strokeColor = Color.White;
    [Authored] private Color _goldenStrokeColor = Color.White;

    private int _amount = 1;
    private bool _isTakenWhileItFits;
    private bool _isByWorker;
    private ResourceMaterial _resourceMaterial = null!;

    /// <summary>Raised when a collector begins (true) or ends (false) to wait for the pickup.</summary>
    public event Action<ResourceCollector, bool>? CollectionInitiated;

    /// <summary>Raised with the amount when somebody takes all or a part of the pickup. The pool forgets the listeners when it hands the pickup out again.</summary>
    public event Action<int>? Taken;

    public int Amount => _resourceMaterial.GoldenSet ? _amount * GoldenFactor : _amount;

    /// <summary>Whether the player does not want these goods, so that the hero does not take them in passing.</summary>
    public bool IsThrownAway { get; private set; }

    public static Resource Create(ResourceType type, Vector3 position, int amount, ResourceBehaviourType behaviour, string placement) =>
        Create(type, position, amount, behaviour, placement, Owe(type, amount, behaviour, placement));

    public static string GetLocalizationKey(ResourceType type) => type.ToString().ToLowerInvariant() + "_name_key";

    public void SetAmount(int amount) => _amount = amount;

    /// <summary>Takes a part of the pickup. The rest stays, as the hero has no room for it.</summary>
    public void TakePart(int amount)
    {
        // The rest of a golden pickup is no longer golden, or it would count five times again.
        _amount = Amount - amount;
        SetGolden(false);
        Settle(amount);
    }

    /// <summary>Moves the pickup to another place, where it lies as if the hero had thrown it away. Collectors that wait for it give it up.</summary>
    public void PutAside(Vector3 position)
    {
        IsThrownAway = true;
        SceneObject.SetActive(false);
        MeshRoot.LocalPosition = Vector3.Zero;
        Transform.Position = position;
        SceneObject.SetActive(true);
    }

    /// <summary>Called when the hero throws away goods of this kind from his backpack. Then those that he has left lying need not follow him either.</summary>
    public void Disown() => IsThrownAway |= IsOwed || IsVanishing && !_isByWorker;

    /// <summary>Metres from which the pickup flies by itself to a hero who needs it.</summary>
    public float CallReach => IsVanishing ? StrideReach : TouchReach;

    public void InitiateCollect(ResourceCollector collector, bool value) => CollectionInitiated?.Invoke(collector, value);

    public override bool DontWaste(ResourceCollector collector) =>
        base.DontWaste(collector) || _isTakenWhileItFits && collector.CountRoomFor(Type) >= _amount;

    protected override int Units => Amount;

    // The goods of a felled tree may come down farther away than the hero reaches.
    protected override void FlyToWhoLacksIt()
    {
        if (!IsThrownAway && Needs.Of(Type).IsUseful)
            FliesToHeroWithin(StrideReach);
    }

    /// <summary>A hero who has room for the goods did not mean to leave them, so they fly to him.</summary>
    protected override bool FollowsWhoLeftIt(bool isLate) => !IsThrownAway && (!isLate || Needs.Of(Type).IsUseful) && FliesToHeroWithin(CallingDistance);

    protected override bool StaysForHim()
    {
        if (_isByWorker || GameSurroundings.Current.IsIntroScene)
            return false;
        WaitHere();
        return true;
    }

    protected override bool IsAskedFor => Needs.Of(Type).IsAskedFor || Needs.Of(Type).IsUseful;

    protected override void Settle(int units)
    {
        base.Settle(units);
        Taken?.Invoke(units);
    }

    protected override void OnCreated()
    {
        _meshRenderer ??= GetComponentInChildren<Renderer>(includeInactive: true)!;
        _resourceMaterial = new ResourceMaterial(_meshRenderer, _flashMaterialIndex);
    }

    /// <summary>Lays the pickup out, or lets it swim as a fish.</summary>
    public void Initialize(Vector3 position, int amount, ResourceBehaviourType behaviour, string placement)
    {
        Initialize(position, behaviour, placement);
        _isTakenWhileItFits = behaviour.HasFlag(ResourceBehaviourType.DontWasteAvailablePlace);
        _isByWorker = behaviour.HasFlag(ResourceBehaviourType.ByWorker);
        IsThrownAway = behaviour.HasFlag(ResourceBehaviourType.ThrownAway);
        _amount = amount;
        Taken = null;
        _jumpRoutine = null;
        if (!behaviour.HasFlag(ResourceBehaviourType.DontDestroy))
            HideAndDestroy(LyingTime);
        SetGolden(behaviour.HasFlag(ResourceBehaviourType.Golden));
    }

    /// <summary>Sends the pickup to the hero, unless he is too far away or has no room for all of it.</summary>
    private bool FliesToHeroWithin(float reach)
    {
        if (!IsReadyToCollect() || Location.Instance?.PlayerCharacter is not { SceneObject.IsActiveInHierarchy: true, ResourceCollector: var hero }
            || hero.CountRoomForStray(Type) < Amount || Vector3.Distance(hero.Transform.Position, Transform.Position) > reach)
        {
            return false;
        }
        hero.ForceCollectResource(this, ignoreRules: true);
        return true;
    }

    private void SetGolden(bool isGolden)
    {
        _resourceMaterial.GoldenSet = isGolden;
        SetFlash(0, _strokeColor);
    }
}
