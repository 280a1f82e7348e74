using System.Numerics;

namespace Tidemark.Game;

/// <summary>The rooms of the hero's home. On an island the instance is null.</summary>
public sealed class HomeRoomSet : Singleton<HomeRoomSet>
{
    private const float WalkDistance = 3;                   // metres that the hero walks into the home by himself
    private const float Elbow = 0.45f;                      // metres that a person needs around him
    private const float Ring = 0.5f;

    // The planes over which a finger drags furniture. Only those that suit the piece in the hand are on.
    [Authored] private SceneObject _floorPlane = null!;
    [Authored] private SceneObject _tabletopPlane = null!;
    [Authored] private SceneObject _leftWallPlane = null!;
    [Authored] private SceneObject _rightWallPlane = null!;
    [Authored] private SceneObject _frontWallPlane = null!;
    [Authored] private List<HomeRoom> _homeRooms = [];
    [Authored] private Transform _homeExitPose = null!;

    private GameSaveData _save = null!;
    private MessageInfo? _message;
    private Action? _messageRead;

    public event Action<HomeRoom>? CurrentRoomChanged;

    /// <summary>The place of the door that leads back to the island.</summary>
    public Transform HomeExitPose => _homeExitPose;

    /// <summary>The room that the hero entered last.</summary>
    public HomeRoom? CurrentRoom { get; private set; }

    /// <summary>The next heap to sweep in the current room, or in the first room before the hero has come in.</summary>
    public Transform? NextHeap => (CurrentRoom ?? _homeRooms.Find(static room => room.Type == HomeRoomType.DefaultRoom))?.NextHeap;

    /// <summary>Where no furniture may stand: doorways, windows and other fixed parts of the rooms.</summary>
    public List<Bounds> DeadZones { get; } = [];

    public IReadOnlyList<HomeRoom> Rooms => _homeRooms;

    /// <summary>Shows a message until the hero walks on, or another message comes.</summary>
    /// <param name="callback">Called when the hero walks on, if the message is still there.</param>
    public static void ShowMessage(string key, Action? callback = null) => Instance?.Say(key, callback);

    public void HideMessage()
    {
        Joystick.Instance?.Moved -= OnMoved;
        if (_message.IsAlive())
            _message.HideAndDestroy();
        (_message, _messageRead) = (null, null);
    }

    public void SetCurrentRoom(HomeRoom room)
    {
        CurrentRoom = room;
        var (middle, least, most) = (room.Bounds.Center, room.Bounds.Min, room.Bounds.Max);
        _floorPlane.Transform.Position = _tabletopPlane.Transform.Position = middle with { Y = least.Y };
        _leftWallPlane.Transform.Position = middle with { X = least.X };
        _rightWallPlane.Transform.Position = middle with { X = most.X };
        _frontWallPlane.Transform.Position = middle with { Z = most.Z };
        CurrentRoomChanged?.Invoke(room);
    }

    public void UpdateRooms()
    {
        foreach (var room in _homeRooms)
            room.UpdateState();
    }

    /// <summary>Lets fingers drag furniture over the planes with this tag, and over no others.</summary>
    public void ShowColliders(string tag)
    {
        foreach (var plane in (ReadOnlySpan<SceneObject>)[_floorPlane, _tabletopPlane, _leftWallPlane, _rightWallPlane, _frontWallPlane])
            SwitchPlane(plane, tag);
    }

    public bool HasInteriorObject(string id) => _homeRooms.Exists(room => room.HasInteriorObject(id));

    public InteriorObject? FindInteriorObject(string id)
    {
        foreach (var room in _homeRooms)
        {
            if (room.FindInteriorObject(id) is { } found)
                return found;
        }
        return null;
    }

    // The next methods concern only the current room.
    public InteriorObject? AddInteriorObject(string id) => CurrentRoom?.AddInteriorObject(id);
    public void SetFloor(string id) => CurrentRoom?.SetFloor(id);
    public void SetWalls(string id) => CurrentRoom?.SetWalls(id);
    public bool IsFloorSelected(string id) => CurrentRoom?.IsFloorSelected(id) == true;
    public bool IsWallSelected(string id) => CurrentRoom?.IsWallSelected(id) == true;

    /// <summary>Takes a piece out of its room. The player keeps it.</summary>
    public void RemoveInteriorObject(InteriorObject piece) => piece.Room?.RemoveInteriorObject(piece);

    /// <summary>Writes all rooms into the save.</summary>
    /// <param name="fixPositions">Whether pieces that have found no free place are taken out first. The rooms are then saved a moment later.</param>
    public Routine SaveInteriorObjects(bool fixPositions = true, Action? callback = null) => StartRoutine(Save(fixPositions, callback));

    /// <summary>Writes all rooms into the save at once, without taking anything out.</summary>
    public void NoteInteriorObjects()
    {
        foreach (var room in _homeRooms)
            room.SaveInteriorObjects();
    }

    /// <summary>Takes out the pieces that have found no free place, a moment later.</summary>
    public Routine FixInteriorObjectPositions(Action? callback = null) => StartRoutine(Fix(callback));

    /// <summary>The nearest place where a person can stand: not in furniture, in a doorway or in a locked room.</summary>
    public Vector3 FindStandingPlace(Vector3 near)
    {
        List<Bounds> doorways = [.. World.FindAll<HomeDoor>().Select(door => door.DeadZone), .. World.FindAll<HomeRoomDoor>().Select(door => door.DeadZone)];
        for (var radius = 0f; radius < 12; radius += Ring)
        {
            var steps = Math.Max(1, (int)(MathF.Tau * radius / Ring));
            for (var i = 0; i < steps; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / steps);
                var place = near + new Vector3(sin, 0, cos) * radius;
                if (World.Navigation.TrySample(place, 0.1f, ~NavMeshLayerMask.Water, out var ground) && !doorways.Exists(doorway => doorway.Contains(ground))
                    && _homeRooms.TrueForAll(room => room.IsClear(ground, Elbow)) && World.Navigation.CanReach(ground, _homeExitPose.Position, 1, ~NavMeshLayerMask.Water))
                {
                    return ground;
                }
            }
        }
        return near;
    }

    protected override void OnCreated()
    {
        ShowColliders("");
        UpdateRooms();
    }

    protected override void OnEnabled()
    {
        _save = GameSaveData.Current;
        _save.HomeWasUpgraded += OnHomeWasUpgraded;
    }

    protected override void OnDisabled() => _save.HomeWasUpgraded -= OnHomeWasUpgraded;

    protected override void OnStarted() => StartRoutine(Welcome());

    private static void SwitchPlane(SceneObject plane, string tag) => plane.SetActive(plane.Tag == tag);

    private void Say(string key, Action? callback)
    {
        HideMessage();
        _message = MessageInfo.Create(MessageInfoType.Base, null, new MessageInfoData { DescriptionKey = key });
        _messageRead = callback;
        Joystick.Instance?.Moved += OnMoved;
    }

    private void OnMoved()
    {
        var read = _messageRead;
        HideMessage();
        read?.Invoke();
    }

    private void OnHomeWasUpgraded(int level) => UpdateRooms();

    private IEnumerator<Wait> Welcome()
    {
        yield return Wait.PhysicsStep;
        foreach (var room in _homeRooms)
            DeadZones.AddRange(room.Stair?.DeadZones ?? []);
        yield return Location.WaitForSpawnPlayer;
        if (Location.Instance?.PlayerCharacter is { } hero)
            yield return Wait.For(hero.GoRoutine(Vector3.UnitZ, WalkDistance));
    }

    private IEnumerator<Wait> Fix(Action? callback)
    {
        yield return Wait.PhysicsStep;
        foreach (var room in _homeRooms)
            room.FixInteriorObjectPositions();
        callback?.Invoke();
    }

    private IEnumerator<Wait> Save(bool fixPositions, Action? callback)
    {
        if (fixPositions)
            yield return Wait.For(Fix(null));
        NoteInteriorObjects();
        callback?.Invoke();
    }
}
