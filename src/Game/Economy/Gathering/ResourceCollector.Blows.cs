namespace Tidemark.Game;

// Striking trees, rocks and whatever else gives something.
public sealed partial class ResourceCollector
{
    private const float ShovelTime = 1;             // seconds that a dig takes longer than another blow

    private readonly Dictionary<UpgradeType, int> _power = [];
    private readonly List<BaseResourceEmitter> _activeEmitters = [];
    private Routine? _collectResourceEmitterRoutine;
    private Action? _onCollectingStarted;
    private UpgradeType? _missingTool;              // shown over the hero's head
    private bool _hasStepped;                       // the hero has moved since the hint about the missing tool went away
    private ResourceType _gathered;                 // the kind of goods that the last blow was for

    /// <summary>Raised just before the first blow at a place, and again before the next blow when the hero has caught an animal meanwhile.</summary>
    public event Action? OnCollectingStarted;

    /// <summary>Whether the collector strikes at all.</summary>
    public bool ReadyToCollect { get; set; } = true;

    /// <summary>The kind of animal that the hero carries, if any. When he catches one between two blows, he lays it down before the next blow.</summary>
    public ResourceType? AnimalInArms
    {
        get;
        set => (field, _onCollectingStarted) = (value, value is null ? _onCollectingStarted : OnCollectingStarted);
    }

    /// <summary>The tree, rock or crop that the last blow hit. If that is down or out of reach, or before the first blow: the one behind the hero's back to which he turns.</summary>
    public BaseResourceEmitter? Struck { get; private set; }

    /// <summary>Whether the collector has struck anything since its last move.</summary>
    public bool HasWorkedHere { get; private set; }

    /// <summary>Whether the hero has fought since his last move. The fight may have turned him away from his work.</summary>
    public bool HasFoughtHere { get; private set; }

    /// <summary>Whether the hero has stopped here only for a fight. Once he has stood there for a while, foes that do nothing no longer count.</summary>
    public bool IsFighting => IsPlayer && RestTime < Intent.Staying && (HasFoughtHere || Doings.Current.Business == Business.Fight);

    /// <summary>Whether the hero has just struck a tree, a rock or a crop. He still picks up its goods, and does not mean to give them away here.</summary>
    public bool IsGathering => IsPlayer && Doings.Current.HasWorkedWithin(Intent.Staying);

    /// <summary>Whether the hero stands at a tree, a rock or a crop that still gives what his mission lacks.</summary>
    public bool IsAtSource => StandingOnPlace && _activeEmitters.Exists(emitter =>
        emitter is ResourceEmitter { IsDestroyed: false, Health: > 0 } tree && tree.IsInReach(this) && Needs.Of(tree.ResourceType).IsUseful);

    /// <summary>Whether the collector's next blow hits something.</summary>
    public bool IsAboutToStrike()
    {
        foreach (var emitter in _activeEmitters)
        {
            if (emitter is ResourceEmitter { IsDestroyed: false, Health: > 0 } && emitter.IsAvailable(this) && IsFreeFor(emitter))
                return true;
        }
        return false;
    }

    /// <summary>How many units one blow with a tool gives; 0 without the tool.</summary>
    public int GetPower(UpgradeType type) => type == UpgradeType.None ? 1 : _power.GetValueOrDefault(type);

    public void SetPower(UpgradeType type, int level)
    {
        var isNew = level > 0 && GetPower(type) == 0;
        _power[type] = level;
        // The hero may get a tool just where he missed it: the hint over his head goes at once.
        if (isNew)
            ShowMissingTool();
    }

    /// <summary>How much health one blow takes. In the prologue, and while the player has a boost for this tool, one blow of the hero breaks everything.</summary>
    public float GetDamage(UpgradeType type) =>
        IsPlayer && (GameSurroundings.Current.IsIntroScene || PlayerBoostController.Instance is { } boosts && boosts.HasActive(type))
            ? float.MaxValue
            : Math.Clamp(GetPower(type), 0, 1) * _powerMultiplier;

    /// <summary>To be called when the hero attacks a foe from where he stands.</summary>
    public void NoteFight() => (HasFoughtHere, RestTime) = (true, 0);

    /// <summary>Begins to strike a tree, a rock or a crop that has come into reach.</summary>
    public void BeginCollect(BaseResourceEmitter emitter)
    {
        if (!_activeEmitters.Contains(emitter))
            _activeEmitters.Add(emitter);
        if (_collectResourceEmitterRoutine is { IsRunning: true })
            return;
        // Cleared by the first blow, so that the event is raised only once.
        _onCollectingStarted = OnCollectingStarted;
        _collectResourceEmitterRoutine = StartRoutine(CollectResourceEmitterRoutine());
    }

    public void EndCollect(BaseResourceEmitter emitter)
    {
        if (_activeEmitters.Remove(emitter))
            ShowMissingTool();
    }

    /// <summary>Whether the collector would strike this emitter from close by.</summary>
    public bool IsFreeFor(BaseResourceEmitter emitter) => ReadyToCollect && !HoldsOn(emitter) && Wants(emitter);

    private IEnumerator<Wait> CollectResourceEmitterRoutine()
    {
        while (_activeEmitters.Count > 0)
        {
            ShowMissingTool();
            var (action, pause) = Strike();
            if (action == CharacterAction.Empty)
            {
                yield return Wait.Frame;
                continue;
            }
            _animator?.DoCharacterAction(action);
            SelectTool(action);
            yield return Wait.Seconds(pause);
            if (action != CharacterAction.UseShovel)
                continue;
            yield return Wait.Seconds(ShovelTime);
            SelectTool(CharacterAction.None);
        }
        _collectResourceEmitterRoutine = null;
        Struck = null;
    }

    /// <summary>One blow at everything in reach.</summary>
    private (CharacterAction Action, float Pause) Strike()
    {
        var (action, pause) = (CharacterAction.Empty, _interval);
        BaseResourceEmitter? behind = null;
        for (var i = _activeEmitters.Count - 1; i >= 0; i--)
        {
            // A blow may remove several emitters at once, so the list can be shorter by now.
            if (i >= _activeEmitters.Count)
                continue;
            var emitter = _activeEmitters[i];
            if (!emitter.IsAlive() || !emitter.SceneObject.IsActiveInHierarchy)
            {
                _activeEmitters.RemoveAt(i);
                continue;
            }
            if (!IsFreeFor(emitter))
                continue;
            if (!emitter.IsAvailable(this))
            {
                if (!emitter.Busy && emitter.IsInReach(this))
                    behind = emitter;
                continue;
            }
            _onCollectingStarted?.Invoke();
            _onCollectingStarted = null;
            if (emitter.Collect(this) is var answer && answer != CharacterAction.Empty)
            {
                (action, Struck, HasWorkedHere, RestTime, _gathered) = (answer, emitter, true, 0, emitter.ResourceEmitterSettings.ResourceType);
                if (IsPlayer)
                    Doings.Current.NoteBlow(emitter is ResourceHoleEmitter);
            }
            if (emitter.IgnoreInterval)
                pause = 0;
        }
        // Between two trees the hero turns to the second when the first is down. A tree from which he has walked away is forgotten.
        if (action == CharacterAction.Empty && StandingOnPlace && (Struck is { } last ? last.Busy || !last.IsInReach(this) : behind is not null && HasComeFor(behind)))
            Struck = behind;
        return (action, pause);
    }

    /// <summary>
    /// Whether the hero turns round to strike what lies behind him. On soft ground he means to dig, even if he has stopped beyond its middle.
    /// A hero who stays so close that he touches a tree wants to fell it, unless he has other business there.
    /// </summary>
    private bool HasComeFor(BaseResourceEmitter behind) => HasFoughtHere || behind.ResourceEmitterSettings.CollectOnSite
        || StandTime > Intent.Halted && behind.IsTouchedBy(this) && (!IsPlayer || Doings.Current.Business == Business.Roam);

    /// <summary>
    /// Whether the hero holds on to the animal in his arms instead of working here. An animal that his mission needs he lays down only if the player
    /// insists. Any other he lays down after a while, and sooner to dig or to gather what his mission lacks.
    /// </summary>
    private bool HoldsOn(BaseResourceEmitter emitter) => AnimalInArms is { } animal && StandTime < (FarmWork.FindNeedy(animal) is not null ? Intent.Insisting
        : emitter.ResourceEmitterSettings.CollectOnSite || Needs.Of(emitter.ResourceEmitterSettings.ResourceType).IsUseful ? Intent.Waiting : Intent.Staying);

    private void ShowMissingTool()
    {
        if (_messageInfoHandlerResource is not { } messages)
            return;
        var place = FindClosedPlace();
        _hasStepped = !messages.IsTelling && (_hasStepped || !StandingOnPlace);
        // A hero who stops on soft ground once more still wants to dig: tell him again which tool is missing.
        var hasMissed = _hasStepped && StandTime > Intent.Halted && place is { ResourceEmitterSettings.CollectOnSite: true };
        if (place?.UpgradeType == _missingTool && !hasMissed)
            return;
        (_missingTool, _hasStepped) = (place?.UpgradeType, false);
        messages.HideMessage();
        if (_missingTool is { } tool)
            messages.ShowMessage(tool, 0);
    }

    /// <summary>The tree, rock or crop beside the collector for which it has no tool.</summary>
    private BaseResourceEmitter? FindClosedPlace()
    {
        // A hero who pays at a site or stands at a store only happens to touch the trees beside it: no hint about tools.
        if (IsPlayer && Doings.Current is { Business: Business.Pay } or { IsAtStore: true })
            return null;
        foreach (var emitter in _activeEmitters)
        {
            if (emitter.IsAlive() && !emitter.HasTool(this) && emitter.IsBeside(this))
                return emitter;
        }
        return null;
    }

    private bool Wants(BaseResourceEmitter emitter) => _resourceMask.Count == 0 || emitter is ResourceEmitter { ResourceType: var type } && _resourceMask.Contains(type);
}
