using System.Numerics;

namespace Tidemark.Game;

/// <summary>A stone that carries the hero to another stone of the level. Both must be awake, that is, switched on.</summary>
public sealed class Teleport : ResourceCollectorTrigger, ICarrier
{
    private const float HiddenTime = 0.1f;                      // seconds for which the hero is gone between two stones
    private const float Worth = 20;                             // metres on foot that a shortcut must save
    private const float Within = 4;                             // metres; nobody can walk to the middle of a building, so a way may end this far from it

    [Authored] private string _id = "";
    [Authored(Names = typeof(TextNames))] private string _wayKey = "";      // names this place, such as "To the pier"; the player reads it at the other stone
    [Authored] private Vfx? _vfx;
    [Authored] private LimitedResourceReceiver? _resourceReceiver;          // the site that wakes the stones
    [Authored] private bool _isTarget;                                      // whether this is the stone that wakes when another stone is paid

    private bool _active = true;                                            // off while the hero still stands where he has arrived
    private bool _isOnWay;                                                  // whether the arrow led through this stone when the hero stopped here

    /// <summary>How many stones of the level are awake.</summary>
    public static int Count => Awake.Count;

    public string? Destination => _active && Count == 2 && Other is { } other ? GameSurroundings.Current.GetText(other._wayKey) : null;

    /// <summary>Whether the arrow points to the stone, or leads through it.</summary>
    public bool IsGoal => _isOnWay || Visit.IsGoal(Transform);

    /// <summary>Whether the hero works beside the stone, such as at a tree, and would be carried off unasked.</summary>
    private static bool IsAtWork => Doings.Current.Business == Business.Work && Count == 2;

    private static List<Teleport> Awake => World.Current.State<Registry>().Awake;

    private Teleport? Other => Awake is [var first, ..] && first != this ? first : Awake.ElementAtOrDefault(1);

    public static bool IsActive(string id) => GetInstance(id) is not null;
    public static Teleport? GetInstance(string id) => Awake.Find(stone => stone._id == id);

    /// <summary>The stone that spares the hero a long way on foot. Null if there is none, or if more than two stones are awake. This is slow, so don't ask in every tick.</summary>
    public static Teleport? FindShortcut(Vector3 here, Vector3 goal)
    {
        if (Awake is not [var one, var other])
            return null;
        var (from, to) = Vector3.Distance(here, one.Transform.Position) < Vector3.Distance(here, other.Transform.Position) ? (one, other) : (other, one);
        var (start, end, onFoot) = (from.Transform.Position, to.Transform.Position, Measure(here, goal));
        // The straight lines are quick to measure. Mostly they already show that the stones save nothing.
        return Vector3.Distance(here, start) + Vector3.Distance(end, goal) + Worth < onFoot && Measure(here, start) + Measure(end, goal) + Worth < onFoot ? from : null;

        static float Measure(Vector3 start, Vector3 end) => World.Current.Navigation.MeasureWay(start, end, Within, NavMeshLayerMask.Walkable | NavMeshLayerMask.EnemyGround);
    }

    /// <summary>The stone to which this one leads while only two are awake.</summary>
    public Teleport? GetTarget()
    {
        if (TeleportTarget.Instance is not { } target)
            return Other;
        if (_isTarget)
            return target.LastSource.IsAlive() ? target.LastSource : Other;
        target.Activate(this);
        return target.Teleport;
    }

    public bool CanOpen(ResourceCollector visitor) => _active && Count > 1 && !IsAtWork;

    public void OnMeant(ResourceCollector visitor)
    {
        if (Count > 2)
            Choose(visitor);
        else
            StartRoutine(Warp(visitor, GetTarget()));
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
    }

    protected override void OnDisabled()
    {
        Awake.Remove(this);
        base.OnDisabled();
    }

    protected override void OnBeginInteraction(ResourceCollector target) => Visit.Current.Enter(this, target);

    protected override void OnEndInteraction(ResourceCollector target)
    {
        Visit.Current.Leave(this);
        if (Count > 2)
            UIScreenLayout.FindScreen<TeleportScreen>()?.Close();
        _active = true;
    }

    protected override void OnUpdate()
    {
        if (Targets is not [{ StandTime: >= Intent.Stopped }, ..])
            _isOnWay = World.Find<HintArrow>()?.Stone == this;
    }

    private void Choose(ResourceCollector traveller)
    {
        if (UIScreenLayout.IsOpen<TeleportScreen>())
            return;
        TeleportScreen.Show(new TeleportScreen.Parameters(Location.Instance?.LevelName ?? "", _id), choice =>
        {
            if (choice is null || choice.Selected == _id)
                Visit.Current.Refuse();
            else if (this.IsAlive() && SceneObject.IsActiveInHierarchy)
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
        traveller.SetActive(false);
        // The world shows the hero again, not this routine. The routine would end if the stone were switched off, and the hero would stay hidden.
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
