using System.Numerics;

namespace Tidemark.Game;

/// <summary>A door between the island and the home.</summary>
public sealed class HomeDoor : FactoryProduct, ICarrier
{
    private const float Forecourt = 3;                      // metres from the door within which a hero still looks at his new house
    private const float Straight = 0.8f;                    // the cosine of 37 degrees; a hero who walks towards the door within this angle wants to go in
    private const float StepAway = 2;                       // metres before the door at which the hero comes out
    private const float Porch = 1.8f;                       // added to StepAway when the hero comes out of his house, or one step back would take him in again

    [Authored] private HomeDoorType _doorType;
    [Authored] private PlayerActionTrigger _trigger = null!;
    [Authored] private HomeRoomType _roomType;              // the door opens only when this room is unlocked
    [Authored] private SceneObject? _arc;                   // an arch over the door, shown only where it does not hide the room
    [Authored] private Collider _deadZone = null!;

    /// <summary>Whether this door leads back to the island.</summary>
    public bool IsExit => _doorType == HomeDoorType.HomeExit;

    /// <summary>Whether the hero has just paid for the house, and is still near. He gets time to look at it before the door opens.</summary>
    public bool IsNew { get; set; }

    /// <summary>The doorway. When the furniture editor closes, it puts neither the hero nor the princess here.</summary>
    public Bounds DeadZone => _deadZone.Bounds;

    /// <param name="direction">The direction in which the hero comes out of the door.</param>
    /// <param name="vertical">Not 0 for a door at a corner of the room.</param>
    public static HomeDoor Create(HomeRoomType room, HomeDoorType type, Vector3 direction, int vertical)
    {
        var door = (HomeDoor)HomeDoorFactory.Instance.Create();
        (door._roomType, door._doorType) = (room, type);
        door.Transform.Position = CalculatePosition(direction, vertical);
        door.Transform.Forward = direction;
        door._arc?.SetActive(vertical == 0 && !IsSame(direction, Vector3.UnitZ));
        return door;
    }

    /// <summary>A place outside the first room, from which the hero comes in. The room reaches from 0 to 10 metres along x and z.</summary>
    /// <inheritdoc cref="Create"/>
    public static Vector3 CalculatePosition(Vector3 direction, int vertical)
    {
        if (vertical != 0)
            return new Vector3(5 - 5 * direction.X, 0, -2.5f);
        if (IsSame(direction, Vector3.UnitZ))
            return new Vector3(5, 0, -4);
        if (IsSame(direction, -Vector3.UnitZ))
            return new Vector3(5, 0, 14);
        if (IsSame(direction, -Vector3.UnitX))
            return new Vector3(14, 0, 5);
        return IsSame(direction, Vector3.UnitX) ? new Vector3(-4, 0, 5) : Vector3.Zero;
    }

    string? ICarrier.Destination => null;

    public bool CanOpen(ResourceCollector visitor) => _trigger.Targets.Count > 0 && GameSaveData.Current.IsRoomAvailable(_roomType);

    public float GetPatience(bool isHeldUp) => isHeldUp || IsNew && !Visit.IsGoal(Transform) ? float.PositiveInfinity
        : !IsNew ? Intent.Stopped : Visit.Current.IsHeldUp ? Intent.Insisting : Intent.Staying;

    public bool IsEnteredBy(ResourceCollector visitor, Vector3 way) => Visit.IsOn(visitor, this) && Vector3.Dot(way, -Transform.Forward) > Straight;

    public void OnMeant(ResourceCollector visitor) => Enter(_trigger.Targets[0]);

    public void Enter(PlayerCharacter player)
    {
        if (!player.SceneObject.IsActiveInHierarchy || GameManager.Instance is not { } game)
            return;
        player.Destroy();
        if (_doorType is HomeDoorType.HomeExit or HomeDoorType.HomeEntering)
            Location.Instance?.StoredPlayerCurrentPosition = Transform.Position + (IsExit ? StepAway : StepAway + Porch) * Transform.Forward;
        if (IsExit)
            game.CurrentLevelName = GameSaveData.LevelName;
        if (_doorType == HomeDoorType.HomeEntering)
        {
            var ahead = -Transform.Forward;
            game.CurrentLevelName = GameSaveData.HomeName;
            GameSaveData.Current.SetCurrentPosition(CalculatePosition(ahead, 0) + StepAway * ahead);
        }
        game.RestartLevel(showTransition: true);
    }

    protected override void OnCreated() => _trigger.Triggered += player => Visit.Current.Enter(this, player.ResourceCollector);

    protected override void OnEnabled() => _trigger.Reset();

    protected override void OnUpdate() => IsNew &= Location.Instance?.PlayerCharacter is { } hero && Vector3.Distance(hero.Transform.Position, Transform.Position) < Forecourt;

    private static bool IsSame(Vector3 one, Vector3 other) => Vector3.DistanceSquared(one, other) < 1e-10f;
}
