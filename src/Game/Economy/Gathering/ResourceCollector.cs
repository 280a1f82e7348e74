using System.Numerics;

namespace Tidemark.Game;

/// <summary>The hands of whoever gathers: the hero on foot, in his boat, or a worker. They strike trees, pick up goods and pay.</summary>
public sealed partial class ResourceCollector : BehaviourTriggerTarget<IBaseResource>, IResourceHolder
{
    private const float Facing = 0.5f;              // cosine of the widest angle at which the collector still faces something
    private const float Wading = 10;                // metres at most from the place where a boat lands to dry ground

    private static readonly int CollectInterval = Engine.Animator.Id("CollectInterval");

    [Authored(IsMain = true)] private string _id = ResourceStorage.PlayerMask;      // tells the hero, his boat and the workers apart; each tree or pad lists the ids that it notices
    [Authored] private ResourceStorage? _resourceStorage;                            // if null, found on this object
    [Authored] private float _interval = 1;                                          // seconds between two blows
    [Authored] private float _exchangeInterval = 0.1f;                               // seconds between two steps of a payment or a trade
    [Authored] private CharacterAnimator? _animator;
    [Authored] private CharacterToolController? _toolController;
    [Authored] private CharacterAudioEmitter? _audioEmitter;
    [Authored] private List<ResourceType> _resourceMask = [];                        // the goods that the collector takes; all if empty
    [Authored] private bool _notWasteResources;                                      // the collector takes pickups only if they are handed to him
    [Authored] private MessageInfoHandlerResource? _messageInfoHandlerResource;
    [Authored] private float _powerMultiplier = BaseResourceEmitter.PartHealth;
    [Authored] private float _maxStandingDistance = 0.001f;

    private Vector3 _previousPosition;
    private LimitedResourceReceiverBase? _currentLimitedResourceReceiver;
    private float _doubt;                           // seconds that the hero has to rest before he gives goods, as he has stopped for something else

    public event Action? EnterTheBoat;

    public string Id => _id;
    public bool IsPlayer => _id is ResourceStorage.PlayerMask or ResourceStorage.BoatPlayerMask;
    public ResourceStorage ResourceStorage => _resourceStorage ??= GetComponent<ResourceStorage>() ?? throw new InvalidOperationException($"The collector '{SceneObject.Path}' has no storage.");
    public CharacterAnimator? Animator => _animator;
    public CharacterToolController? ToolController => _toolController;
    public CharacterAudioEmitter? AudioEmitter => _audioEmitter;

    /// <summary>Tells over the collector's head what he lacks, such as a tool.</summary>
    public MessageInfoHandlerResource? MessageInfoHandlerResource => _messageInfoHandlerResource;

    public float ExchangeInterval => _exchangeInterval;

    /// <summary>Whether a tree that the collector fells can drop a chest or grow back golden. A worker has no such luck.</summary>
    public bool CanReceiveOffer => _resourceMask.Count == 0;

    /// <summary>Seconds since the last move.</summary>
    public float StandTime { get; private set; }
    public bool StandingOnPlace => StandTime > Intent.Stopped;

    /// <summary>Whether the collector has walked here and stopped. A hero who has not moved since the level began was only put there.</summary>
    public bool HasStoppedHere => StandingOnPlace && !(IsPlayer && Doings.Current.Hero is { IsArriving: true });

    /// <summary>Seconds since the last move, blow or the like. The count pauses while the camera shows the player something else.</summary>
    public float RestTime { get; private set; }

    public Transform GetPose(ResourceType type) => Transform;

    public bool Faces(Vector3 way) => Vector3.Dot(Transform.Forward, Vectors.Direction(way with { Y = 0 })) > Facing;

    /// <summary>How much of these goods the collector would give away where he stands.</summary>
    /// <param name="kept">How much the hero keeps for his mission.</param>
    public int CountSpare(ResourceType type, int kept)
    {
        var held = ResourceStorage.GetResource(type);
        if (!IsPlayer)
            return held;
        var meansOthers = IsFighting || (HasWorkedHere || Struck is not null) && type == _gathered && IsGathering;
        return meansOthers ? 0 : held - kept;
    }

    /// <summary>Whether the collector seems to have come for this pad or mat. A hero who runs across it, or stops at its edge for a tree, has not.</summary>
    public bool HasComeTo(ResourceCollectorTrigger field) => HasStoppedHere && (!IsPlayer || !IsSurprisedBy(field) && !IsDistractedFrom(field)
        && (Visit.IsOn(this, field) || Visit.IsGoal(field.Transform) || StandTime > Intent.Waiting && (Doings.Current.Business == Business.Roam || Doings.Current.Site == field)));

    /// <summary>Whether the hero has stopped here for something else, such as a chest on the mat, or has just paid off a site. His task may lead him to the mat all the same.</summary>
    public bool IsDistractedFrom(ResourceCollectorTrigger field) =>
        RestTime < _doubt && !Visit.IsGoal(field.Transform) && !(field is LimitedResourceReceiverBase site && Guide.IsGoal(site));

    /// <summary>Whether the hero has stood on this field for so long that he gives even what his mission needs. Beside the field he may have stopped for something else.</summary>
    public bool InsistsOn(Component field, float patience = Intent.Insisting) => RestTime > patience && Visit.IsOn(this, field);

    /// <summary>Whether the collector may pay at this site. He pays at one site at a time, and the hero first at <see cref="Doings.Site"/>.</summary>
    public bool IsAvailable(LimitedResourceReceiverBase receiver) =>
        !_currentLimitedResourceReceiver.IsAlive() || _currentLimitedResourceReceiver == receiver || _currentLimitedResourceReceiver.IsFull || IsPlayer && Doings.Current.Site == receiver;

    public void NoteBuilt() => (_doubt, RestTime) = (Intent.Insisting, 0);

    /// <summary>Whether this site takes the collector's goods, or is about to.</summary>
    public bool IsPaying(LimitedResourceReceiverBase receiver) => _currentLimitedResourceReceiver == receiver;

    public void Lock(LimitedResourceReceiverBase receiver)
    {
        if (IsAvailable(receiver))
            _currentLimitedResourceReceiver = receiver;
    }

    public void Unlock(LimitedResourceReceiverBase receiver)
    {
        if (IsPaying(receiver))
            _currentLimitedResourceReceiver = null;
    }

    /// <summary>Seconds from the start of an action to its blow.</summary>
    public float GetActionTime(CharacterAction action) => _toolController?.GetActionTime(action) ?? 0;

    public void SelectTool(CharacterAction action) => _toolController?.SelectTool(action);

    /// <summary>Sets how fast the collector strikes, in seconds from blow to blow.</summary>
    public void SetInterval(float interval)
    {
        _interval = interval;
        _animator?.SetFloat(CollectInterval, 1 / interval);
        // The blow itself does not speed up as much as the pause after it.
        var pace = (interval + 0.1f) / 1.1f;
        _toolController?.SetToolActionTimeMultiplier(CharacterAction.UseAxe, pace);
        _toolController?.SetToolActionTimeMultiplier(CharacterAction.UsePickaxe, pace);
    }

    public void OnEnterToBoat()
    {
        EnterTheBoat?.Invoke();
        SceneObject.SetActive(false);
    }

    public void OnExitFromBoat(Vector3 position)
    {
        // A boat lands farther out than its passenger can wade, so he gets off on the nearest dry ground.
        Transform.Position = GetComponent<NavAgent>() is { Areas: var areas } && World.Navigation.TrySample(position, Wading, areas, out var ground) ? ground : position;
        SceneObject.SetActive(true);
    }

    /// <summary>Whether the mat has just appeared where the hero stands: he needs a moment to read what it is.</summary>
    private bool IsSurprisedBy(ResourceCollectorTrigger field) => World.Clock.Time - field.AppearedAt is < Intent.Staying and var age && StandTime > age;

    protected override void OnEnabled()
    {
        SetInterval(_interval);
        ReadyToCollect = true;
        _collectResourceEmitterRoutine = null;
        _activeEmitters.Clear();
    }

    protected override void OnDisabled()
    {
        GiveUpAll();
        base.OnDisabled();
    }

    protected override void OnUpdate()
    {
        var position = Transform.Position with { Y = 0 };
        if (Vector3.Distance(position, _previousPosition) > _maxStandingDistance)
            (_previousPosition, StandTime, RestTime, HasFoughtHere, HasWorkedHere, _doubt) = (position, 0, 0, false, false, 0);
        else
            (StandTime, RestTime) = (StandTime + World.Clock.DeltaTime, Eye.IsOn(Attention.Camera) ? RestTime : RestTime + World.Clock.DeltaTime);
        // The player may have stopped the hero only for a chest, or because the camera flew away.
        if (Eye.IsOn(Attention.Camera) || ChestResourceCollectAction.IsOneOpening)
            _doubt = MathF.Max(_doubt, RestTime + Intent.Staying);
        if (IsPlayer)
            Visit.Current.Watch(this);
    }
}
