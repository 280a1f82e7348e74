using System.Numerics;

namespace Tidemark.Game;

// How he comes to a level. It begins to run with his first move.
public sealed partial class PlayerCharacter
{
    private const float WakeTime = 2;           // real seconds in which he cannot move yet
    private const float StretchTime = 7;        // and until he has looked around

    [Authored] private ParticleSystem? _sleepVfx;

    private const float LyingTurn = -112;       // degrees from the way to his head to where he would walk
    private const float DoorDistance = 5;       // metres
    private const float SameWay = 0.7f;         // cosine of the turn with which he takes another way

    private bool _needRiseUp;
    private Vector3 _arrival;
    private Vector3 _blindWay;                  // how he has run since before the player saw this place
    private bool _hasChosenWay;                 // the player has steered him here

    /// <summary>Whether he still runs as he did in the level before, and is hardly away from where he came out.</summary>
    public bool RunsBlindly => !_hasChosenWay && _blindWay != Vector3.Zero && Vector3.Distance(Transform.Position, _arrival) < DoorDistance;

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
            // Those who are here already are not announced to him any more.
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

    /// <summary>The story begins: the sea has left him on the beach.</summary>
    private void Arrive()
    {
        if (Location.Instance is { } level && level.TryGetArrivalPoint() is { } arrival)
            level.StoredPlayerCurrentPosition = arrival.Position;
        _animator.InitCharacterArrival();
        _sleepVfx?.Play();
        World.Preferences.Set(Joystick.islandGo, 1);
        World.Preferences.Flush();
        Log.Info("=====>互推开关");          // from now on gifts may be shown
    }

    /// <summary>He lies down on his back and dreams, and nobody wakes him any more.</summary>
    /// <param name="head">The way from his feet to his head.</param>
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

    /// <summary>Who has just come out of a cave or a house would go back in with his first step.</summary>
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
        else
            _hasChosenWay = Vector3.Dot(Vectors.Direction(_moveDirection), Vectors.Direction(_blindWay)) < SameWay;
    }

    private void OnFirstMove()
    {
        Joystick.Instance?.Moved -= OnFirstMove;
        GameManager.Instance?.RunLevel();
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
        // Who has held the stick all the while makes no further move.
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
