using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a fish swim about, flee from a fisher, and be caught after a while.</summary>
public sealed class FishResourceBehaviour : ResourceBehaviour
{
    private const float FleeingSpeed = 4;                       // metres a second
    private const float SwimmingSpeed = 3;
    private const float ShoreSight = 0.8f;                      // metres that the fish looks ahead for land, roofs and rocks
    private const float Room = 0.25f;                           // metres; if a place has no open water within this distance, a roof or a rock is in the way
    private const float PassingTime = 0.5f;                     // seconds that the fish swims straight on after it has turned away from a roof or a rock
    private const float TurnSpeed = MathF.PI;                   // radians a second

    [Authored] private Vector3 _area = new(3, 0, 3);            // the fish swims a figure of eight: metres from its middle to its ends
    [Authored] private FishResource _fishResource = null!;
    [Authored] private Resource _resource = null!;
    [Authored] private Color _underHuntColor = new(1, 0.92f, 0.016f);
    [Authored] private VisibilityTrigger? _visibilityTrigger;
    [Authored] private bool _useSilhouette = true;              // seen through the water only as a shadow
    [Authored] private float _height;                           // metres over the place where the fish appeared
    [Authored] private float _areaFactor = 1;

    private float _fishCatchTime = 1;                           // seconds
    private Routine? _catching;
    private Action<bool>? _readyToCollect;
    private BaseHealthBar? _healthBar;
    private ResourceCollector? _collector;
    private bool _behaviourInitialized;
    private Ground? _ground;
    private float _passing;                                     // seconds that the fish still swims straight on, to get past a roof or a rock

    /// <summary>Called again and again while a fisher tries to catch the fish.</summary>
    public void BeginFishing(ResourceCollector collector)
    {
        // The fish cannot be caught before it swims, nor twice.
        if (!_behaviourInitialized || _readyToCollect is null)
            return;
        if (_catching is null)
        {
            _resource.SetFlash(1, _underHuntColor);
            _catching = StartRoutine(CatchRoutine());
        }
        _collector ??= collector;
    }

    /// <summary>Called when the fisher no longer tries to catch the fish.</summary>
    public void EndFishing(ResourceCollector collector)
    {
        if (!_behaviourInitialized)
            return;
        _catching?.Stop();
        _catching = null;
        if (_collector == collector)
            _collector = null;
        _resource.SetFlash(0, _underHuntColor);
        DropBar();
    }

    protected override void OnEnabled()
    {
        _fishCatchTime = GameSettings.Instance.GetFishCatchTime(_fishResource.Type);
        DropBar();
        (_collector, _catching) = (null, null);
        ShowSilhouette(false);
    }

    protected override void OnDisabled()
    {
        _behaviourInitialized = false;
        DropBar();
    }

    protected override IEnumerator<Wait> InitializeRoutine(Vector3 position, Action<bool>? ready)
    {
        _behaviourInitialized = true;
        yield return Wait.Frame;
        ShowSilhouette(true);
        _readyToCollect = ready;
        _ground = World.Find<Ground>();
        var (anchor, turn, height) = (Transform.Position, Transform.Rotation, Transform.Position.Y + _height);
        for (var t = World.Random.Range(0, MathF.PI); ; t += World.Clock.DeltaTime)
        {
            if (_visibilityTrigger is not { Visible: false })
                Swim(anchor, anchor + Vector3.Transform(new Vector3(MathF.Sin(t) * _area.X, 0, MathF.Cos(t * 0.5f) * _area.Z) * _areaFactor, turn), height);
            yield return Wait.Frame;
        }
    }

    protected override IEnumerator<Wait> RotateRoutine()
    {
        yield break;
    }

    private void Swim(Vector3 home, Vector3 target, float height)
    {
        var (here, seconds) = (Transform.Position, World.Clock.DeltaTime);
        // New land may have risen under the fish.
        if (_ground?.SurfaceAt(here.X, here.Z) > height)
            here = Transform.Position = home;
        var isHunted = _collector.IsAlive();
        var way = (isHunted ? here - _collector!.Transform.Position : target - here) with { Y = 0 };
        // The fish turns back before land. But it swims round a roof or a rock, as its home may lie behind it.
        var next = here + Mesh.Forward * ShoreSight;
        var isAground = _ground?.SurfaceAt(next.X, next.Z) > height;
        if (isAground)
        {
            way = (home - here) with { Y = 0 };
        }
        else if (!HasRoomAt(next) && HasRoomAt(here))
        {
            (isAground, way, _passing) = (true, Mesh.Right, PassingTime);
        }
        else if (_passing > 0)
        {
            _passing -= seconds;
            way = Mesh.Forward;
        }
        if (Vectors.Direction(way) is var wanted && wanted != Vector3.Zero && Vectors.TryLook(wanted, Vector3.UnitY, out var look))
        {
            var angle = MathF.Acos(Math.Clamp(Vector3.Dot(Mesh.Forward, wanted), -1, 1));
            Mesh.Rotation = angle <= TurnSpeed * seconds ? look : Quaternion.Slerp(Mesh.Rotation, look, TurnSpeed * seconds / angle);
        }
        if (!isAground)
            Transform.Position = here with { Y = height } + Mesh.Forward * (seconds * (isHunted ? FleeingSpeed : SwimmingSpeed));
    }

    /// <summary>Whether the water is open here. Where the hero still has to learn to swim, it is closed everywhere.</summary>
    private bool HasRoomAt(Vector3 place) => World.Navigation.TrySample(place, Room, 1 << NavMeshLayer.Water, out _);

    private IEnumerator<Wait> CatchRoutine()
    {
        _healthBar = BaseHealthBar.Create(HealthBarType.Fish, Transform);
        _collector?.Animator?.DoCharacterAction(CharacterAction.StartFishing);
        for (var left = 1f; left > 0; left -= World.Clock.DeltaTime / _fishCatchTime)
        {
            _healthBar?.Value = left;
            yield return Wait.Frame;
        }
        _collector?.Animator?.DoCharacterAction(CharacterAction.EndFishing);
        DropBar();
        // Out of the water the fish shows its colours.
        ShowSilhouette(false);
        var ready = _readyToCollect;
        (_catching, _readyToCollect) = (null, null);
        ready?.Invoke(true);
    }

    private void ShowSilhouette(bool value)
    {
        if (_useSilhouette)
            _resource.SetLerpColorValue(value ? 1 : 0);
    }

    private void DropBar()
    {
        if (_healthBar.IsAlive())
            _healthBar.Destroy();
        _healthBar = null;
    }
}
