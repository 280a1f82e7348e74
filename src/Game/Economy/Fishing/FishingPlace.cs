using System.Numerics;

namespace Tidemark.Game;

/// <summary>Water in which a school of fish swims.</summary>
public sealed class FishingPlace : BehaviourTrigger<BaseFishingTarget>
{
    internal const string Placement = "fishing_place";

    [Authored] private int _fishCount = 15;
    [Authored] private bool _enableOnAwake;                     // the fish are there before anybody comes
    [Authored] private List<FishResourceSet> _fishCollection =
        [FishResourceSet.Create(FishResourceType.Fish1, 3), FishResourceSet.Create(FishResourceType.Fish2, 10), FishResourceSet.Create(FishResourceType.Fish3, 2)];
    [Authored] private float _distribution = 10;                // metres; no fish appears farther than this from the position of this object

    private readonly List<FishResource> _fishSchool = [];
    private readonly List<FishResourceType> _fishSchoolSet = [];            // the kind of each fish that is not caught yet
    private ResourceEmitterSettings? _resourceEmitterSettings;
    private Routine? _spawning;
    private double _reviveTime;                                 // the World.Clock.Time from which new fish may appear

    public bool EnableOnAwake => _enableOnAwake;

    public IReadOnlyList<FishResource> School => _fishSchool;

    /// <summary>Whether fish that give these goods live here.</summary>
    public bool Has(ResourceType type) => _fishCollection.Exists(kind => FishResourceFactory.GetGoods(kind.Type) == type);

    public void Spawn()
    {
        if (_spawning is not { IsRunning: true })
            _spawning = StartRoutine(SpawnRoutine());
    }

    /// <summary>Takes the fish away. <see cref="Spawn"/> brings as many of each kind back.</summary>
    public void Despawn()
    {
        _spawning?.Stop();
        _spawning = null;
        while (_fishSchool.Count > 0)
        {
            var fish = _fishSchool[^1];
            _fishSchool.RemoveAt(_fishSchool.Count - 1);
            if (fish.IsAlive())
                fish.Destroy();
        }
    }

    internal static FishResource SpawnFish(FishResourceType type, Vector3 center, float radius)
    {
        var place = World.Current.Random.InCircle() * radius;
        var way = new Vector3(place.X, 0, place.Y);
        var fish = FishResource.Create(type, center + way, Placement);
        fish.Transform.LookAlong(way, Vector3.UnitY);
        return fish;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _resourceEmitterSettings = GameSettings.Instance.GetResourceEmitterSettings(ResourceType.Fish);
        if (_enableOnAwake)
            Spawn();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_enableOnAwake)
            Despawn();
    }

    protected override bool IsValid(BaseFishingTarget target) => target.Enabled;

    protected override void OnBeginInteraction(BaseFishingTarget target)
    {
        Spawn();
        if (target.InteractionCounter++ == 0)
            target.BeginFishing();
        if (GameSaveData.Current.GetLevel(UpgradeType.FishingRod) == 0)
            target.MessageInfoHandlerResource?.ShowMessage(UpgradeType.FishingRod, 1);
    }

    protected override void OnEndInteraction(BaseFishingTarget target)
    {
        if (--target.InteractionCounter == 0)
            target.EndFishing();
        // A place that has fish from the start keeps them when a swimmer leaves: his mission may ask for them.
        if (!_enableOnAwake || target is not PlayerFisher)
            Despawn();
        target.MessageInfoHandlerResource?.HideMessage();
    }

    private IEnumerator<Wait> SpawnRoutine()
    {
        while (true)
        {
            while (World.Clock.Time < _reviveTime)
                yield return Wait.Frame;
            // If the fisher has left a school before he caught all of it, only the rest comes back.
            var present = _fishSchool.Count;
            if (present > 0 || _fishSchoolSet.Count == 0)
            {
                while (_fishSchoolSet.Count < _fishCount)
                    _fishSchoolSet.Add(ChooseType());
            }
            foreach (var type in _fishSchoolSet.Skip(present).ToArray())
            {
                Add(type);
                yield return Wait.Frame;
            }
            yield return Wait.Until(() => _fishSchool.Count == 0 || LacksWanted());
        }
    }

    /// <summary>Whether the mission asks for a kind of fish of which none is left.</summary>
    private bool LacksWanted()
    {
        foreach (var kind in _fishCollection)
        {
            if (!_fishSchoolSet.Contains(kind.Type) && Needs.Of(FishResourceFactory.GetGoods(kind.Type)).IsAskedFor)
                return true;
        }
        return false;
    }

    private FishResourceType ChooseType()
    {
        foreach (var kind in _fishCollection)
        {
            if (_fishSchoolSet.Count(type => type == kind.Type) < kind.Count)
                return kind.Type;
        }
        return FishResourceType.Fish2;
    }

    private void Add(FishResourceType type)
    {
        var fish = SpawnFish(type, Transform.Position, _distribution);
        _fishSchool.Add(fish);
        // Nothing has to unsubscribe: the pickup forgets its listeners when it is used again.
        fish.Resource.Collected += () =>
        {
            if (!_fishSchool.Remove(fish))
                return;
            _fishSchoolSet.Remove(type);
            // The wait for new fish begins when the last fish of a kind is caught. If it has already begun, it does not get longer.
            if (!_fishSchoolSet.Contains(type) && World.Clock.Time >= _reviveTime)
                _reviveTime = World.Clock.Time + (_resourceEmitterSettings?.ReviveTime ?? 0);
        };
    }
}
