using System.Numerics;

namespace Tidemark.Game;

// How the hero comes to a level.
public sealed partial class PlayerCharacter
{
    private const float WakeTime = 2;           // real seconds after waking in which the hero cannot move yet
    private const float StretchTime = 7;        // real seconds after WakeTime until the hero has looked around

    [Authored] private ParticleSystem? _sleepVfx;

    private const float LyingTurn = -112;       // degrees by which the sleeping hero is turned; without this he would lie across his bed
    private const float DoorDistance = 5;       // metres; a hero who appears so near to a door has come through it
    private const float Threshold = 0.1f;       // metres that count as no step at all
    private const float SameWay = 0.7f;         // cosine of the smallest turn that counts as another way

    private bool _needRiseUp;
    private Vector3 _arrival;                   // where the hero stood before the player chose a way
    private Vector3 _blindWay;                  // the direction in which the player steered before he could see this level; zero once he has let go of the stick
    private bool _hasChosenWay;                 // the player has seen this level and chosen a way

    /// <summary>Whether the hero has only just come to this level, and the player has not chosen a way yet.</summary>
    public bool IsArriving => !_hasChosenWay && Vector3.Distance(Transform.Position, _arrival) < (_blindWay == Vector3.Zero ? Threshold : DoorDistance);

    private void Initialize()
    {
        _moveDirection = Vector3.Zero;
        _rigidbody.IsKinematic = true;
        _needRiseUp = !GameSurroundings.Current.IsIntroScene && !GameSaveData.Current.IntroWasPassed;
        if (_needRiseUp)
            Arrive();
        else if (Joystick.Instance is { } stick)
            stick.Moved += OnFirstMove;
        if (Location.Instance is { } level)
        {
            PlaceAt(level.StoredPlayerCurrentPosition);
            _arrival = Transform.Position;
            TurnFromDoor();
            // Enemies that were here before the hero raise no event, so his health bar comes now.
            if (level is { BossZone: true } || !level.IntroScene && (level.BattleZone || Enemy.ActiveEnemies.Count > 0))
                _characterHealth.ShowHealthBar();
        }
        if (CaveEnemySet.Instance is { } cave)
        {
            cave.RestoreHealthCondition();
            cave.RestorePlayerResources(AnalyticsHelper.RestoreItemsPlacement);
        }
        CaveResourceEmitter.RestoreStateAll();
    }

    /// <summary>Lays the hero on the beach where the sea has left him, as the story begins.</summary>
    private void Arrive()
    {
        if (Location.Instance is { } level && level.TryGetArrivalPoint() is { } arrival)
            level.StoredPlayerCurrentPosition = arrival.Position;
        _animator.InitCharacterArrival();
        _sleepVfx?.Play();
        World.Preferences.Set(Joystick.islandGo, 1);            // from now on gifts and another game of the publisher may be shown
        World.Preferences.Flush();
        Log.Info("=====>互推开关");
    }

    /// <summary>Lays the hero down on his back, dreaming. From now on the stick does not move the hero.</summary>
    /// <param name="head">The way from the hero's feet to his head.</param>
    public void FallAsleep(Vector3 place, Vector3 head)
    {
        LeaveStick();
        _moveDirection = Vector3.Zero;
        _agent.Enabled = false;
        _toolController.SelectTool(CharacterAction.None);
        Transform.Position = place;
        if (Vectors.TryLook(Vector3.Transform(head, Vectors.Turn(0, LyingTurn, 0)), Vector3.UnitY, out var turn))
            Transform.Rotation = turn;
        _animator.InitCharacterArrival();
        _sleepVfx?.SceneObject.SetActive(true);
        _sleepVfx?.Play();
    }

    private void PlaceAt(Vector3 position)
    {
        Transform.Position = position;
        if (_agent.IsActiveAndEnabled)
            _agent.Warp(position);
    }

    /// <summary>Turns the hero away from the door through which he has come.</summary>
    private void TurnFromDoor()
    {
        List<Component> doors = [.. World.FindAll<LevelReloadTrigger>(includeInactive: true), .. World.FindAll<HomeDoor>()];
        if (Helpers.GetNearest(Transform, doors) is not { } door)
            return;
        var away = (Transform.Position - door.Transform.Position) with { Y = 0 };
        if (away.Length() < DoorDistance && Vectors.TryLook(away, Vector3.UnitY, out var ahead))
            Transform.Rotation = ahead;
    }

    private void NoteWay()
    {
        if (_hasChosenWay)
            return;
        if (GameHudManager.IsCovered || _stick is { IsTakingOver: true })
            _blindWay = _moveDirection;
        else if (_moveDirection == Vector3.Zero)
            (_blindWay, _arrival) = (Vector3.Zero, Transform.Position);
        else
            _hasChosenWay = Vector3.Dot(Vectors.Direction(_moveDirection), Vectors.Direction(_blindWay)) < SameWay;
    }

    private void OnFirstMove()
    {
        Joystick.Instance?.Moved -= OnFirstMove;
        GameManager.Instance?.RunLevel();
    }

    private void RiseUp()
    {
        _needRiseUp = false;
        StartRoutine(RiseUpRoutine());
    }

    private IEnumerator<Wait> RiseUpRoutine()
    {
        GameSaveData.Current.IntroWasPassed = true;
        _agent.Enabled = false;
        _animator.DoCharacterAction(CharacterAction.RiseUp);
        _sleepVfx?.SceneObject.SetActive(false);
        Joystick.Instance?.Moved += OnMovedWhileRising;
        yield return Wait.UnscaledSeconds(WakeTime);
        _agent.Enabled = true;
        // If the player has held the stick all the while, it reports no new move.
        if (_moveDirection != Vector3.Zero)
            OnMovedWhileRising();
        yield return Wait.UnscaledSeconds(StretchTime);
        _animator.DoCharacterAction(CharacterAction.RiseUpBreak);
    }

    private void OnMovedWhileRising()
    {
        if (!_agent.Enabled)
            return;
        _animator.DoCharacterAction(CharacterAction.RiseUpBreak);
        Joystick.Instance?.Moved -= OnMovedWhileRising;
        GameManager.Instance?.RunLevel();
    }
}
