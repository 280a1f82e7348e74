namespace Tidemark.Game;

// Striking trees, rocks and whatever else gives something.
public sealed partial class ResourceCollector
{
    private const float ShovelTime = 1;             // seconds more for a dig
    private const float LingerTime = 0.5f;          // that he stays at a tree with his back to it before he turns round

    private readonly Dictionary<UpgradeType, int> _power = [];
    private readonly List<BaseResourceEmitter> _activeEmitters = [];
    private Routine? _collectResourceEmitterRoutine;
    private Action? _onCollectingStarted;
    private UpgradeType? _missingTool;              // shown over his head
    private bool _hasStepped;                       // since he has read that
    private ResourceType _gathered;                 // by his last blow

    /// <summary>The first blow after a pause is about to fall.</summary>
    public event Action? OnCollectingStarted;

    /// <summary>Strikes only while this is set.</summary>
    public bool ReadyToCollect { get; set; } = true;

    /// <summary>The kind that he carries, if any. Who catches one between two blows has to lay it down before the next.</summary>
    public ResourceType? AnimalInArms
    {
        get;
        set => (field, _onCollectingStarted) = (value, value is null ? _onCollectingStarted : OnCollectingStarted);
    }

    /// <summary>What the last blow has hit; when there is nothing more to do there, what lies behind his back.</summary>
    public BaseResourceEmitter? Struck { get; private set; }

    /// <summary>He has struck something since he stands here.</summary>
    public bool HasWorkedHere { get; private set; }

    /// <summary>Since he stands here, and may have turned his back to his work.</summary>
    public bool HasFoughtHere { get; private set; }

    /// <summary>Who fells a tree or breaks a rock wants its goods for something else, and still picks them up.</summary>
    public bool IsGathering => IsPlayer && Doings.Current.HasWorkedWithin(Intent.Staying);

    /// <summary>He stands at something that still gives what his task lacks.</summary>
    public bool IsAtSource => StandingOnPlace && _activeEmitters.Exists(emitter =>
        emitter is ResourceEmitter { IsDestroyed: false, Health: > 0 } tree && tree.IsInReach(this) && Needs.Of(tree.ResourceType).IsUseful);

    /// <summary>The level of a tool; 0 without it.</summary>
    public int GetPower(UpgradeType type) => type == UpgradeType.None ? 1 : _power.GetValueOrDefault(type);

    public void SetPower(UpgradeType type, int level)
    {
        var isNew = level > 0 && GetPower(type) == 0;
        _power[type] = level;
        // He may have been handed it where he missed it.
        if (isNew)
            ShowMissingTool();
    }

    /// <summary>What one blow takes away. A boost, like the prologue, breaks everything at once.</summary>
    public float GetDamage(UpgradeType type) =>
        IsPlayer && (GameSurroundings.Current.IsIntroScene || PlayerBoostController.Instance is { } boosts && boosts.HasActive(type))
            ? float.MaxValue
            : Math.Clamp(GetPower(type), 0, 1) * _powerMultiplier;

    /// <summary>He turns to somebody else for a moment.</summary>
    public void NoteFight() => (HasFoughtHere, RestTime) = (true, 0);

    /// <summary>It has come into reach.</summary>
    public void BeginCollect(BaseResourceEmitter emitter)
    {
        if (!_activeEmitters.Contains(emitter))
            _activeEmitters.Add(emitter);
        if (_collectResourceEmitterRoutine is { IsRunning: true })
            return;
        // Who begins to listen in the middle hears of the next run.
        _onCollectingStarted = OnCollectingStarted;
        _collectResourceEmitterRoutine = StartRoutine(CollectResourceEmitterRoutine());
    }

    public void EndCollect(BaseResourceEmitter emitter)
    {
        if (_activeEmitters.Remove(emitter))
            ShowMissingTool();
    }

    /// <summary>Whether nothing keeps him from working there but the way.</summary>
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
            // One emitter may take others away with it.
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
        // Who stands between two trees turns to the other one when the first is down, and forgets what he has walked away from.
        if (action == CharacterAction.Empty && StandingOnPlace && (Struck is { } last ? last.Busy || !last.IsInReach(this) : behind is not null && HasComeFor(behind)))
            Struck = behind;
        return (action, pause);
    }

    /// <summary>
    /// Whether he turns to what lies behind him: on soft ground he means to dig, also when he has stopped beyond its middle. Nor does
    /// anybody stay where he touches a tree, unless he wants it or has other business there.
    /// </summary>
    private bool HasComeFor(BaseResourceEmitter behind) => HasFoughtHere || behind.ResourceEmitterSettings.CollectOnSite
        || StandTime > LingerTime && behind.IsTouchedBy(this) && (!IsPlayer || Doings.Current.Business == Business.Roam);

    /// <summary>
    /// Whether he keeps an animal in his arms rather than work there. He soon lays down one that his task does not need, where he stays at
    /// what it lacks or on soft ground, and any other at last.
    /// </summary>
    private bool HoldsOn(BaseResourceEmitter emitter) => AnimalInArms is { } animal && (StandTime < Intent.Waiting || StandTime < Intent.Insisting && (FarmWork.FindNeedy(animal) is not null
        || !(emitter.ResourceEmitterSettings.CollectOnSite || Needs.Of(emitter.ResourceEmitterSettings.ResourceType).IsUseful)));

    private void ShowMissingTool()
    {
        if (_messageInfoHandlerResource is not { } messages)
            return;
        var place = FindClosedPlace();
        _hasStepped = !messages.IsTelling && (_hasStepped || !StandingOnPlace);
        // Who stops on soft ground once more still means to dig, and has missed why he does not.
        var hasMissed = _hasStepped && StandTime > LingerTime && place is { ResourceEmitterSettings.CollectOnSite: true };
        if (place?.UpgradeType == _missingTool && !hasMissed)
            return;
        (_missingTool, _hasStepped) = (place?.UpgradeType, false);
        messages.HideMessage();
        if (_missingTool is { } tool)
            messages.ShowMessage(tool, 0);
    }

    /// <summary>What he stands at without the tool for it.</summary>
    private BaseResourceEmitter? FindClosedPlace()
    {
        // Who has come to a mat only touches what grows beside it.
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
