namespace Tidemark.Game;

// Striking trees, rocks and crops.
public sealed partial class ResourceCollector
{
    private const float ShovelTime = 1;             // seconds that a dig takes longer than another blow

    private readonly Dictionary<UpgradeType, int> _power = [];
    private readonly List<BaseResourceEmitter> _activeEmitters = [];
    private Routine? _collectResourceEmitterRoutine;
    private Action? _onCollectingStarted;
    private UpgradeType? _missingTool;              // the tool that the hero lacks where he stands, if any
    private bool _asksAgain;                        // the hero has moved, or the player has pressed Space, since the hint about the missing tool went away
    private ResourceType _gathered;                 // the kind of goods that the last blow was for

    /// <summary>Raised before the hero begins to strike, so that the animal in his arms runs home first.</summary>
    public event Action? OnCollectingStarted;

    /// <summary>Whether the collector strikes at all.</summary>
    public bool ReadyToCollect { get; set; } = true;

    /// <summary>The kind of animal that the hero carries, if any.</summary>
    public ResourceType? AnimalInArms
    {
        get;
        set => (field, _onCollectingStarted) = (value, value is null ? _onCollectingStarted : OnCollectingStarted);
    }

    /// <summary>The tree, rock or crop that the collector has struck last, or turns to now. Null when none is near.</summary>
    public BaseResourceEmitter? Struck { get; private set; }

    /// <summary>Whether the collector has struck a tree, a rock or a crop since his last move.</summary>
    public bool HasWorkedHere { get; private set; }

    /// <summary>Whether the hero has attacked since his last move.</summary>
    public bool HasFoughtHere { get; private set; }

    /// <summary>Whether the hero is probably here for a fight.</summary>
    public bool IsFighting => IsPlayer && RestTime < Intent.Staying && (HasFoughtHere || Doings.Current.Business == Business.Fight);

    /// <summary>Whether the hero has struck a tree, a rock or a crop in the last few seconds.</summary>
    public bool IsGathering => IsPlayer && Doings.Current.HasWorkedWithin(Intent.Staying);

    /// <summary>Whether the hero stands at a tree, a rock or a crop that still gives what he needs.</summary>
    public bool IsAtSource => StandingOnPlace && _activeEmitters.Exists(emitter =>
        emitter is ResourceEmitter { IsDestroyed: false, Health: > 0 } tree && tree.IsInReach(this) && Needs.Of(tree.ResourceType).IsUseful);

    public bool IsAboutToStrike()
    {
        foreach (var emitter in _activeEmitters)
        {
            if (emitter is ResourceEmitter { IsDestroyed: false, Health: > 0 } && emitter.IsAvailable(this) && IsFreeFor(emitter))
                return true;
        }
        return false;
    }

    /// <summary>How many units a usual blow with this tool gives; 0 if the collector lacks the tool.</summary>
    public int GetPower(UpgradeType type) => type == UpgradeType.None ? 1 : _power.GetValueOrDefault(type);

    public void SetPower(UpgradeType type, int level)
    {
        var isNew = level > 0 && GetPower(type) == 0;
        _power[type] = level;
        // The hero may get a tool just where he missed it. Then the hint over his head has to go at once.
        if (isNew)
            ShowMissingTool();
    }

    /// <summary>How much health one blow with this tool takes from a tree, a rock or a crop.</summary>
    public float GetDamage(UpgradeType type) =>
        IsPlayer && (GameSurroundings.Current.IsIntroScene || PlayerBoostController.Instance is { } boosts && boosts.HasActive(type))
            ? float.MaxValue
            : Math.Clamp(GetPower(type), 0, 1) * _powerMultiplier;

    public void NoteFight() => (HasFoughtHere, RestTime) = (true, 0);

    /// <summary>To be called when the collector has come near a tree, a rock or a crop.</summary>
    public void BeginCollect(BaseResourceEmitter emitter)
    {
        if (!_activeEmitters.Contains(emitter))
            _activeEmitters.Add(emitter);
        if (_collectResourceEmitterRoutine is { IsRunning: true })
            return;
        // The first blow raises the event and clears this field.
        _onCollectingStarted = OnCollectingStarted;
        _collectResourceEmitterRoutine = StartRoutine(CollectResourceEmitterRoutine());
    }

    public void EndCollect(BaseResourceEmitter emitter)
    {
        if (_activeEmitters.Remove(emitter))
            ShowMissingTool();
    }

    /// <summary>Whether the collector wants to strike this emitter and has his hands free for it.</summary>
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

    private (CharacterAction Action, float Pause) Strike()
    {
        var (action, pause) = (CharacterAction.Empty, _interval);
        BaseResourceEmitter? behind = null;
        for (var i = _activeEmitters.Count - 1; i >= 0; i--)
        {
            // What a blow sets off may take several emitters off the list.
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
        // If nothing before him is left to strike, the hero may turn to what is behind him.
        if (action == CharacterAction.Empty && StandingOnPlace && (Struck is { } last ? last.Busy || !last.IsInReach(this) : behind is not null && HasComeFor(behind)))
            Struck = behind;
        return (action, pause);
    }

    /// <summary>Whether the collector has probably come for what lies behind him, so that he turns round to strike it.</summary>
    private bool HasComeFor(BaseResourceEmitter behind) => HasFoughtHere || behind.ResourceEmitterSettings.CollectOnSite
        || StandTime > Intent.Halted && behind.IsTouchedBy(this) && (!IsPlayer || Doings.Current.Business == Business.Roam);

    /// <summary>Whether the hero keeps the animal in his arms instead of working here. If he stays for long enough, he lets the animal go.</summary>
    private bool HoldsOn(BaseResourceEmitter emitter) => AnimalInArms is { } animal && StandTime < (FarmWork.FindNeedy(animal) is not null ? Intent.Insisting
        : emitter.ResourceEmitterSettings.CollectOnSite || Needs.Of(emitter.ResourceEmitterSettings.ResourceType).IsUseful ? Intent.Waiting : Intent.Staying);

    private void ShowMissingTool()
    {
        if (_messageInfoHandlerResource is not { } messages)
            return;
        var place = FindClosedPlace();
        _asksAgain = !messages.IsTelling && (_asksAgain || !StandingOnPlace || IsPlayer && FocusFrame.IsWavingOn);
        // A hero who stops once more where something is buried, or presses Space there, still wants to dig: tell him again which tool is missing.
        var hasMissed = _asksAgain && StandTime > Intent.Halted && place is { ResourceEmitterSettings.CollectOnSite: true };
        if (place?.UpgradeType == _missingTool && !hasMissed)
            return;
        (_missingTool, _asksAgain) = (place?.UpgradeType, false);
        messages.HideMessage();
        if (_missingTool is { } tool)
            messages.ShowMessage(tool, 0);
    }

    /// <summary>A tree, rock or crop beside the collector that he cannot strike, as he lacks the tool.</summary>
    private BaseResourceEmitter? FindClosedPlace()
    {
        // A hero who pays at a site or stands at a store has not come for the trees beside it.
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
