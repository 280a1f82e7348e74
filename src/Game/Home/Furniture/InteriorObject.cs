using System.Numerics;

namespace Tidemark.Game;

/// <summary>A piece of furniture. The tag of its object says whether it belongs on the floor, on a table or on a wall.</summary>
public sealed partial class InteriorObject : HomeProduct, ITriggerTarget
{
    public const string FloorTag = "Floor", TabletopTag = "Tabletop", WallTag = "Wall";

    private const string TableSurface = "HomeTable";
    private const float TabletopGap = 0.1f;                 // metres cut off the collider of a tabletop piece, so that it does not touch the table

    [Authored] private bool _hasSurface;                    // whether other things can stand on the piece
    [Authored] private bool _isCarpet;

    private readonly List<InteriorObject> _attachments = [];
    private InteriorObjectTrigger _trigger = null!;
    private NavObstacle? _obstacle;
    private InteriorObject? _parent;
    private (Vector3 Position, Quaternion Rotation)? _validPose;        // the pose to which the piece goes back if the player sets it down where it may not stand
    private Vector3 _previousPosition;

    public event Action<ITriggerTarget>? Disabled;

    public bool IsCarpet => _isCarpet;
    public bool IsSelected { get; private set; }

    /// <summary>Whether the piece may not stand where it is now.</summary>
    public bool IsRefused => _trigger.HasCollisions || Room is not null && IsIntersectsDeadZones();

    public bool HasValidPosition => _validPose is not null;

    /// <summary>Where the piece will stand once the player has set it down.</summary>
    public ObjectPose SettledPose => GoesBack && _validPose is var (position, rotation) ? new ObjectPose(position, rotation) : new ObjectPose(Transform.Position, Transform.Rotation);

    public BoxCollider Collider => field ??= GetComponent<BoxCollider>()!;

    /// <summary>The room where the piece stands; null while it is only shown, such as for sale.</summary>
    public HomeRoom? Room { get; private set; }

    private string Tag => SceneObject.Tag;
    private bool GoesBack => IsSelected && IsRefused || _parent is { GoesBack: true };

    public static InteriorObject Create(string id, Vector3 position, Quaternion rotation, HomeRoom? room)
    {
        var piece = (InteriorObject)InteriorObjectFactory.Instance.Create(id);
        piece.Initialize(position, rotation, room);
        return piece;
    }

    public void Initialize(Vector3 position, Quaternion rotation, HomeRoom? room)
    {
        (_parent, _validPose, IsSelected, Room) = (null, null, false, room);
        _attachments.Clear();
        Transform.LocalScale = Vector3.One;
        (Transform.Position, Transform.Rotation, _previousPosition) = (position, rotation, position);
        _obstacle?.Enabled = room is not null;
        UpdateCollisions(IsRefused);
    }

    /// <summary>Takes the piece into the hand, or sets it down. Where the piece may not stand, it goes back to its earlier place.</summary>
    public void Select(bool value)
    {
        if (value && !IsSelected)
            ValidatePosition();
        if (!value && IsSelected && _validPose is { } last && IsRefused)
        {
            var (place, turn) = (Transform.Position, Transform.Rotation);
            (Transform.Position, Transform.Rotation) = last;
            _previousPosition = last.Position;
            Trail(place - last.Position, Quaternion.Conjugate(last.Rotation) * turn);
        }
        IsSelected = value;
        UpdateCollisions(IsRefused);
        foreach (var neighbour in _trigger.Targets)
            neighbour.UpdateCollisions(neighbour.IsRefused);
        HomeRoomSet.Instance?.ShowColliders(value ? Tag : "");
    }

    /// <summary>Remembers the present place, if nothing stands in the way there.</summary>
    public void ValidatePosition()
    {
        if (IsRefused)
            return;
        _validPose = (Transform.Position, Transform.Rotation);
        foreach (var attached in _attachments)
            attached.ValidatePosition();
    }

    /// <summary>Gives the piece back to the factory. What stands on the piece stays in the room.</summary>
    public override void Destroy()
    {
        while (_attachments.Count > 0)
            _attachments[^1].SetParent(null);
        _parent?._attachments.Remove(this);
        _parent = null;
        base.Destroy();
    }

    protected override void OnCreated()
    {
        _trigger = GetComponent<InteriorObjectTrigger>()!;
        if (Tag == TabletopTag)
            Collider.Size = Collider.Size with { Y = MathF.Max(TabletopGap, Collider.Size.Y - TabletopGap) };
        if (_hasSurface)
            Collider.Surface = TableSurface;
        if (Tag != WallTag && !_isCarpet)
            _obstacle = SceneObject.AddComponent<NavObstacle>(obstacle => (obstacle.Size, obstacle.Center, obstacle.OnlyWhenStill) = (Collider.Size, Collider.Center, true));
    }

    protected override void OnDisabled()
    {
        StopTrailing();
        Disabled?.Invoke(this);
    }
}
