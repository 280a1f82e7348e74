using System.Numerics;

namespace Tidemark.Game;

/// <summary>A tree, rock, bush or the like, which breaks under blows. Most give goods.</summary>
public abstract partial class BaseResourceEmitter : ResourceCollectorTrigger, IBuildingStages
{
    public const float DefaultHealth = 100;

    /// <summary>The health that a usual blow takes. Most parts have as much.</summary>
    public const float PartHealth = 25;

    private const float TouchDistance = 1.5f;                                   // metres; a hero so near to a tree touches it
    private const float BesideDistance = 2.2f;                                  // metres; a hero so near to a tree has surely come for it
    private const float StepDistance = 2;                                       // metres to the middle of a tree; there the hero stops to strike it

    [Authored] private UpgradeType _upgradeType = UpgradeType.None;             // the tool that is needed
    [Authored] private float _customCollectorAngle = -1;                        // degrees that the collector may look past the tree and still strike it; -1 for the angle in the settings
    [Authored(Names = typeof(EffectNames))] private CustomVfxType _vfxType = CustomVfxType.None;      // the effect where a blow breaks something off
    [Authored] private CharacterAction _characterAction;
    [Authored] private bool _singleActivePart;                                  // of the unbroken parts, only the last is seen
    [Authored] private List<Part> _parts = [];                                  // the last one breaks first
    [Authored] private Transform? _partsMotionRoot;                             // holds the parts, and can sink with them
    [Authored] private float _sinkDepth = 1;                                    // metres that the parts sink with a blow
    [Authored] private Transform? _scaleRoot;                                   // shrinks away and grows back
    [Authored] private NavObstacle? _obstacle;
    [Authored] private SceneObject? _objectToHideIfCollected;
    [Authored] private SceneObject? _objectToShowIfCollected;
    [Authored] private ClipPlayer? _breakAnimation;
    [Authored] private Animator? _breakAnimator;
    [Authored] private bool _randomOrientation;
    [Authored] private Collider? _collider;
    [Authored] private ResourceReviveTimer? _reviveTimer;
    [Authored] private float _breadth;                                          // metres from the middle of a broad thing to its side
    [Authored] private bool _ignoreInterval;
    [Authored] private bool _fakeEmitter;                                       // breaks, but gives nothing
    [Authored] private string _meshIdPrefix = "";
    [Authored] private RuntimeMeshCombiner? _partsMeshCombiner;
    [Authored] private bool _dontRevive;
    [Authored] private LimitedResourceReceiverBase? _resourceReceiver;          // the pad where the player pays for this crop
    [Authored] private bool _forceGrowOnEnableForPurchase;
    [Authored] private bool _fullGrowOnPurchase;
    [Authored] private bool _disableSelfRevive;                                 // stays empty until the player pays for the field again
    [Authored] private Transform? _cameraTarget;
    [Authored] private ParticleSystem? _impact;                                 // the effect where the tool hits

    private float _health;
    private bool _busy;
    private bool _isPlanted = true;
    private string? _staticObjectId;

    /// <summary>Raised at the start of each blow that the emitter takes.</summary>
    public event Action<BaseResourceEmitter>? ResourceCollected;

    /// <summary>Raised when a blow has emptied the emitter.</summary>
    public event Action<BaseResourceEmitter>? Collected;

    public abstract ResourceEmitterSettings ResourceEmitterSettings { get; }

    public Transform CameraTarget => _cameraTarget ?? Transform;
    public Transform? Root => _scaleRoot;
    public UpgradeType UpgradeType => _upgradeType;

    /// <summary>Whether the collector strikes here again and again without a pause.</summary>
    public bool IgnoreInterval => _ignoreInterval;

    public virtual float InitialHealth => _parts.Count * PartHealth;

    public float Health
    {
        get => _health;
        set
        {
            _health = value;
            UpdateView();
        }
    }

    /// <summary>Whether the emitter takes no blow just now.</summary>
    public virtual bool Busy => _busy || _health <= 0 || IsReviving;

    /// <summary>Whether the emitter stays empty once the hero has emptied it, however long he waits. In a cave every emitter does.</summary>
    public bool DontRevive => _dontRevive || GameSurroundings.Current.IsBattleZone;

    /// <summary>Whether a part of the emitter is seen before the first blow. The stump and the splinters appear only later.</summary>
    public bool IsSeenWhenBuilt(SceneObject part) => part != _objectToShowIfCollected && part.GetComponent<RigidBody>() is null;

    /// <summary>The name under which the save keeps the state of this emitter.</summary>
    public string StaticObjectId => _staticObjectId ??= PlaceId.Of(this);

    public string Levelname => SceneObject.Scene?.Name ?? "";

    /// <summary>Whether a change of the health is still being shown.</summary>
    protected bool IsUpdating { get => _busy; set => _busy = value; }

    private bool IsReviving => _reviveRoutine is { IsRunning: true };
    private bool GrowsWhenPurchased => _forceGrowOnEnableForPurchase || GameSettings.Instance.GrowOnEnableForPurchase;

    public bool IsReady() => !IsReviving;

    public bool HasTool(ResourceCollector collector) => collector.GetDamage(_upgradeType) > 0;

    /// <summary>About how many units of goods the emitter still gives to the collector's tool.</summary>
    public int CountLeft(ResourceCollector collector) => (int)MathF.Ceiling(_health / PartHealth) * collector.GetPower(_upgradeType);

    /// <summary>Whether the collector can reach the emitter with his tool as he stands.</summary>
    public bool IsAvailable(ResourceCollector? collector)
    {
        if (collector is null || !IsInReach(collector))
            return false;
        var way = GetWay(collector);
        return way.Length() < ResourceEmitterSettings.MinCollectorDistance + _breadth
            || Vectors.IsWithin(collector.Transform.Forward, way, _customCollectorAngle > 0 ? _customCollectorAngle : ResourceEmitterSettings.MaxCollectorAngle);
    }

    /// <summary>Whether the collector can reach the emitter with his tool, once he turns to it.</summary>
    public bool IsInReach(ResourceCollector collector) =>
        !IsReviving && HasTool(collector) && (collector.HasStoppedHere || !ResourceEmitterSettings.CollectOnSite)
            && GetWay(collector).Length() < MathF.Max(ResourceEmitterSettings.MinCollectorDistance, ResourceEmitterSettings.MaxCollectorDistance) + _breadth;

    /// <summary>Whether the emitter lies before the collector, but he cannot strike it from where he stands.</summary>
    /// <param name="heading">The direction in which he has come.</param>
    /// <param name="angle">How many degrees the emitter may lie beside that direction.</param>
    public bool IsStepAheadOf(ResourceCollector collector, Vector3 heading, float angle) =>
        !Busy && HasTool(collector) && !(IsInReach(collector) && Targets.Contains(collector)) && Vectors.IsWithin(heading, GetWay(collector), angle);

    /// <summary>The way that the collector has to go to stand beside the emitter.</summary>
    public Vector3 GetStepFor(ResourceCollector collector)
    {
        var way = GetWay(collector);
        return way - Vectors.Direction(way) * (StepDistance + _breadth);
    }

    /// <summary>Whether the collector is so close that he has surely come for this emitter, and not for what stands next to it.</summary>
    public bool IsBeside(ResourceCollector collector) => GetWay(collector).Length() < BesideDistance + _breadth;

    public bool IsTouchedBy(ResourceCollector collector) => GetWay(collector).Length() < TouchDistance + _breadth;

    public virtual void Initialize()
    {
        foreach (var part in _parts)
            part.Initialize(Transform, _partsMotionRoot);
    }

    /// <param name="count">How many units of goods a usual blow with the collector's tool gives.</param>
    public abstract List<IBaseResource> DropContents(Vector3 position, int count, string placement, ResourceCollector? collector);

    protected override void OnCreated()
    {
        _collider ??= GetComponent<Collider>();
        // The id is made from the place, so it is made before anything can move the emitter.
        _ = StaticObjectId;
    }

    protected override void OnEnabled()
    {
        _isPlanted = _resourceReceiver is null || _resourceReceiver.IsFull || !GrowsWhenPurchased;
        if (!_isPlanted)
            return;
        base.OnEnabled();
        Initialize();
        ReviveOnEnable();
        if (_randomOrientation && Vectors.TryLook(Helpers.GetRandomDirectionXZ(), Vector3.UnitY, out var ahead))
            Transform.Rotation = ahead;
        if (_collider is { } collider)
            this.DelayedFrames(() => collider.Enabled = true, 1);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        foreach (var part in _parts)
            part.DeInitialize();
        _collider?.Enabled = false;
        StopReviving();
        _busy = false;
        _reviveTimer?.HideTimer();
    }

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    protected override bool IsValid(ResourceCollector target) => _isPlanted && base.IsValid(target);

    // The collector need not have the tool yet: the hero may get it while he stands here.
    protected override void OnBeginInteraction(ResourceCollector target) => target.BeginCollect(this);

    protected override void OnEndInteraction(ResourceCollector target) => target.EndCollect(this);

    private Vector3 GetWay(ResourceCollector collector) => (Transform.Position - collector.Transform.Position) with { Y = 0 };
}
