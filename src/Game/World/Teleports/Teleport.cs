namespace Tidemark.Game;

/// <summary>
/// Carries the player to another stone of the level: of two to the other one, of more to the one that he chooses.
/// </summary>
public sealed class Teleport : ResourceCollectorTrigger, ICarrier
{
    private const float HiddenTime = 0.1f;                      // seconds for which the hero is gone between two stones
    private const float LookTime = 0.4f;                        // seconds for which the hero may stop on a stone without travelling
    private const float ReadingTime = 0.7f;                     // seconds in which the player sees where the stone leads

    [Authored] private string _id = "";
    [Authored(Names = typeof(TextNames))] private string _wayKey = "";      // says at the other stone that it leads here
    [Authored] private Vfx? _vfx;
    [Authored] private LimitedResourceReceiver? _resourceReceiver;          // the site that wakes the stones
    [Authored] private bool _isTarget;                                      // the stone of the TeleportTarget

    private readonly Dictionary<ResourceCollector, Routine> _interactions = [];
    private bool _active = true;                                            // off while the hero stands here but has not come to travel

    /// <summary>How many stones are awake.</summary>
    public static int Count => Awake.Count;

    /// <summary>What the player reads about the way from here; none if there is no way, or a choice.</summary>
    public string? Destination => _active && Count == 2 && Other is { } other ? GameSurroundings.Current.GetText(other._wayKey) : null;

    public float Stay { get; private set; }

    /// <summary>Whether the hero fells the tree beside the stone, and has not come to travel. With more than two stones he is asked anyway.</summary>
    private static bool IsAtWork => Doings.Current.Business == Business.Work && Count == 2;

    private static List<Teleport> Awake => World.Current.State<Registry>().Awake;

    private Teleport? Other => Awake is [var first, ..] && first != this ? first : Awake.ElementAtOrDefault(1);

    public static bool IsActive(string id) => GetInstance(id) is not null;
    public static Teleport? GetInstance(string id) => Awake.Find(stone => stone._id == id);

    /// <summary>Where the way from here leads while there are only two.</summary>
    public Teleport? GetTarget()
    {
        if (TeleportTarget.Instance is not { } target)
            return Other;
        if (_isTarget)
            return target.LastSource.IsAlive() ? target.LastSource : Other;
        target.Activate(this);
        return target.Teleport;
    }

    public void Purchased() => TeleportTarget.Instance?.Show();

    protected override void OnCreated()
    {
        if (_resourceReceiver is null)
            return;
        _resourceReceiver.Full += Purchased;
        if (_resourceReceiver.IsFull)
            Purchased();
    }

    protected override void OnEnabled()
    {
        Awake.Add(this);
        base.OnEnabled();
        StartRoutine(Wake());
    }

    protected override void OnDisabled()
    {
        Awake.Remove(this);
        base.OnDisabled();
    }

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        if (_active && Count > 1)
            _interactions[target] = StartRoutine(Depart(target));
    }

    protected override void OnEndInteraction(ResourceCollector target)
    {
        if (_interactions.Remove(target, out var way))
        {
            way.Stop();
            _vfx?.Stop();
        }
        if (Count > 2)
            UIScreenLayout.FindScreen<TeleportScreen>()?.Close();
        (_active, Stay) = (true, 0);
    }

    // A hero who has just woken the stone stands on it, but has not come to travel until he takes a step there.
    private IEnumerator<Wait> Wake()
    {
        _active = false;
        yield return Wait.PhysicsStep;
        yield return Wait.PhysicsStep;
        _active = Targets.Count == 0;
        yield return Wait.Until(() => _active || Targets is [{ StandTime: 0 }, ..]);
        if (_active)
            yield break;
        _active = true;
        OnBeginInteraction(Targets[0]);
    }

    /// <summary>Waits until the hero stays on the stone: if he were carried off while he only ran across it, the player would not know where he is.</summary>
    private IEnumerator<Wait> Depart(ResourceCollector traveller)
    {
        while (Stay < 1)
        {
            Stay = 0;
            yield return Wait.Until(() => traveller.StandTime > LookTime && !IsAtWork);
            if (Eye.IsOn(Attention.Stop))
            {
                yield return Wait.Until(() => !traveller.StandingOnPlace);
                continue;
            }
            if (Count > 2)
            {
                Choose(traveller);
                yield break;
            }
            // If the hero walks on, he has only stopped for a moment.
            for (; Stay < 1 && traveller.StandingOnPlace && Eye.IsFree(Attention.Stop) && !IsAtWork; Stay += World.Clock.DeltaTime / (GameSettings.Instance.TeleportDelay + ReadingTime))
                yield return Wait.Frame;
        }
        yield return Wait.For(Warp(traveller, GetTarget()));
    }

    private void Choose(ResourceCollector traveller)
    {
        if (UIScreenLayout.IsOpen<TeleportScreen>())
            return;
        TeleportScreen.Show(new TeleportScreen.Parameters(Location.Instance?.LevelName ?? "", _id), choice =>
        {
            if (choice is not null && this.IsAlive() && SceneObject.IsActiveInHierarchy)
                StartRoutine(Warp(traveller, GetInstance(choice.Selected), GameSettings.Instance.TeleportDelay));
        }, shownCallback: screen =>
        {
            // The hero may have walked on while the screen was loading.
            if (!Targets.Contains(traveller))
                screen.DelayedFrames(screen.Close, 1);
        });
    }

    private IEnumerator<Wait> Warp(ResourceCollector collector, Teleport? destination, float delay = 0)
    {
        if (!destination.IsAlive() || destination == this)
            yield break;
        yield return Wait.Seconds(delay);
        _vfx?.Play();
        yield return Wait.Frame;
        yield return Wait.PhysicsStep;
        destination._active = false;
        destination._vfx?.Play();
        AnalyticsHelper.TeleportUseEvent(_id, destination._id);
        var (traveller, goal) = (collector.SceneObject, destination.Transform.Position);
        collector.Transform.Position = goal;
        collector.GetComponent<NavAgent>()?.Warp(goal);
        _interactions.Remove(collector);
        traveller.SetActive(false);
        // Not a step of this routine, which ends when its stone is switched off: the hero would stay hidden.
        World.Tweens.Sequence().AppendInterval(HiddenTime).AppendCallback(() =>
        {
            if (traveller.IsAlive())
                traveller.SetActive(true);
        });
    }

    private sealed class Registry
    {
        public List<Teleport> Awake { get; } = [];
    }
}
