using System.Numerics;

namespace Tidemark.Game;

/// <summary>The hero's boat, from which he fishes.</summary>
public sealed partial class PlayerBoat : BaseFishingTarget, ICameraTarget
{
    private const float Away = -0.4f;                           // cosine of 114 degrees; a player who steers at least this far from the direction of the beach is rowing away
    private const float RestTime = 1;                           // seconds until somebody can go aboard again

    [Authored] private NavAgent _agent = null!;
    [Authored] private SceneObject _fisherView = null!;         // the hero as he sits in the boat

    private ResourceCollector? _collector;                      // the hero while he is aboard, otherwise null
    private Joystick? _stick;
    private GameplayData? _followed;
    private Routine? _leaving;
    private bool _ready = true;
    private bool _hasSteered;                                   // whether the player has steered since the hero came aboard

    public event Action? PlayerGotOnBoat;

    /// <summary>The boat of this level; null as long as there is none.</summary>
    public static PlayerBoat? Instance => LastFound<PlayerBoat>.Instance;

    public float Distance => Location.Instance?.BoatCameraDistance ?? 0;
    public Vector3 Position => Transform.Position;
    public float Speed => _agent.Speed;

    /// <summary>Whether the hero is aboard.</summary>
    public bool Active => _fisherView.IsActive;

    public void Enter(ResourceCollector collector)
    {
        if (!_ready || _collector is not null)
            return;
        PlayerGotOnBoat?.Invoke();
        _collector = collector;
        collector.OnEnterToBoat();
        ShowFisher(true);
        _stick = Joystick.Instance;
        _stick?.DirectionUpdated += OnDirectionUpdated;
        GameplayCamera.Instance?.Target = this;
        _agent.IsStopped = false;
        _hasSteered = false;
    }

    /// <summary>Lets the hero go ashore when the player lets go of the stick.</summary>
    /// <param name="findSand">Finds the nearest beach at that moment.</param>
    public void Exit(Func<Sand?> findSand)
    {
        if (_leaving is not { IsRunning: true })
            _leaving = StartRoutine(ExitRoutine(findSand));
    }

    /// <summary>To be called when the beach is out of reach again.</summary>
    public void StopExit()
    {
        // Once the hero is ashore, the routine has to run on: it lets him come aboard again after a moment.
        if (_ready)
            _leaving?.Stop();
    }

    public void Stop() => _agent.IsStopped = true;

    public void ShowFisher(bool show)
    {
        _fisherView.SetActive(show);
        if (!show)
            return;
        Fisher?.DoCharacterAction(CharacterAction.BoatSit);
        if (!FishingStarted)
            ToolController?.SelectTool(CharacterAction.None);
    }

    public override void EndFishing()
    {
        base.EndFishing();
        if (Active)
            Fisher?.DoCharacterAction(CharacterAction.BoatSit);
    }

    protected override void OnEnabled()
    {
        ShowFisher(false);
        _followed = GameplayData.Instance;
        _followed?.FishingRod.Subscribe(OnFishingRodChanged);
        BeginFishing();
    }

    protected override void OnDisabled()
    {
        if (_followed.IsAlive())
            _followed.FishingRod.Unsubscribe(OnFishingRodChanged);
        _followed = null;
        LeaveStick();
        Vibrate(false);
        base.OnDisabled();
    }

    private void OnFishingRodChanged(float value) => FishingPower = (int)value;

    private void LeaveStick()
    {
        if (_stick.IsAlive())
            _stick.DirectionUpdated -= OnDirectionUpdated;
        _stick = null;
    }

    private bool HasRowedAwayFrom(Sand sand) =>
        Vector3.Dot(_lastMoveDirection, Vectors.Direction((sand.GetExit(Position) - Position) with { Y = 0 })) < Away;

    private IEnumerator<Wait> ExitRoutine(Func<Sand?> findSand)
    {
        yield return Wait.Until(() => _hasSteered);
        // A hero who rows away from the beach stays aboard, though the beach is still near.
        Sand? sand = null;
        yield return Wait.Until(() => _moveDirection == Vector3.Zero && (sand = findSand()) is not null && !HasRowedAwayFrom(sand));
        Vibrate(false);
        if (_collector is not { } passenger)
            yield break;
        _ready = false;
        LeaveStick();
        ShowFisher(false);
        _collector = null;
        passenger.OnExitFromBoat(sand!.GetExit(Position));
        (_moveDirection, _currentSpeed) = (Vector3.Zero, 0);
        _agent.IsStopped = true;
        yield return Wait.Seconds(RestTime);
        (_ready, _hasSteered) = (true, false);
    }
}
