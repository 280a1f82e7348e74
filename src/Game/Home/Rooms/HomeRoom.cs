using System.Numerics;

namespace Tidemark.Game;

/// <summary>A room of the home, with its floor, walls, doors, rubbish and furniture.</summary>
public sealed partial class HomeRoom : BehaviourTrigger<PlayerCharacter>
{
    [Authored] private HomeRoomType _type;
    [Authored] private BoxCollider _collider = null!;
    [Authored] private List<HomePlaceholder> _floorPlaceholders = [];
    [Authored] private List<HomePlaceholder> _wallPlaceholders = [];
    [Authored] private List<HomeRoomDoor> _doors = [];
    [Authored] private List<TrashResourceEmitter> _trashEmitters = [];      // the heaps to sweep; the save knows them by their order
    [Authored] private List<SceneObject> _litter = [];                      // disappears with the last heap
    [Authored] private HomeRoomStair? _stair;
    [Authored] private Material? _darkMaterial;                             // of the floor and the walls while the room is locked

    public HomeRoomType Type => _type;
    public Bounds Bounds => _collider.Bounds;

    /// <summary>The middle of the floor.</summary>
    public Vector3 Middle => Bounds.Center with { Y = 0 };

    /// <summary>The ids of the floor and the walls that the room shows now.</summary>
    public string FloorId { get; private set; } = "";
    public string WallsId { get; private set; } = "";

    public bool IsRoomCleaned => Save.IsRoomCleaned(_type, _trashEmitters.Count);

    /// <summary>The nearest heap that is to be swept; none in a locked room.</summary>
    public Transform? NextHeap =>
        Save.IsRoomAvailable(_type) ? Nearest.Of(_trashEmitters, heap => !Save.IsTrashCleaned(_type, _trashEmitters.IndexOf(heap)))?.Transform : null;

    public IReadOnlyList<HomeRoomDoor> Doors => _doors;
    public HomeRoomStair? Stair => _stair;

    /// <summary>What the save knows of the room.</summary>
    public HomeRoomContainer RoomContainer => Save.GetRoom(_type);

    private static GameSaveData Save => GameSaveData.Current;

    /// <summary>Shows the room open or locked.</summary>
    public void UpdateState()
    {
        var isAvailable = Save.IsRoomAvailable(_type);
        if (_wasAvailable == false && isAvailable)
            Celebrate();
        _wasAvailable = isAvailable;
        var (settings, furnished) = (GameSettings.Instance, RoomContainer);
        SetFloor(isAvailable ? furnished.Floor! : settings.LockedRoomFloor, isAvailable ? null : _darkMaterial);
        SetWalls(isAvailable ? furnished.Walls! : settings.LockedRoomWalls, isAvailable ? null : _darkMaterial);
        foreach (var door in _doors)
            door.UpdateState(isAvailable, Save.IsRoomForPurchase(_type));
        Reveal(Bounds.Center, () =>
        {
            _stair?.UpdateView(isAvailable);
            ShowLitter(isAvailable && !IsRoomCleaned);
            if (!IsRoomCleaned)
                _trashEmitters.ForEach(heap => heap.UpdateView(isAvailable));
        });
        _lightStart = null;
    }

    /// <param name="material">Used instead of the plain material.</param>
    public void SetFloor(string id, Material? material = null) => SetPlaceholders(FloorId = id, _floorPlaceholders, material, nameof(HomeFloor));

    /// <param name="material">Used instead of the plain material.</param>
    public void SetWalls(string id, Material? material = null) => SetPlaceholders(WallsId = id, _wallPlaceholders, material, nameof(HomeWall));

    public bool IsFloorSelected(string id) => FloorId == id;
    public bool IsWallSelected(string id) => WallsId == id;

    protected override void OnCreated()
    {
        if (IsRoomCleaned)
        {
            foreach (var heap in _trashEmitters)
                heap.SceneObject.SetActive(false);
            return;
        }
        for (var i = 0; i < _trashEmitters.Count; i++)
        {
            var number = i;
            if (Save.IsTrashCleaned(_type, number))
                _trashEmitters[i].SceneObject.SetActive(false);
            else
                _trashEmitters[i].Collected += _ => Sweep(number);
        }
    }

    protected override void OnStarted() => StartRoutine(LoadFurniture());

    protected override void OnBeginInteraction(PlayerCharacter target) => HomeRoomSet.Instance?.SetCurrentRoom(this);

    private void SetPlaceholders(string id, List<HomePlaceholder> placeholders, Material? material, string kind)
    {
        if (World.Content.Find<ModelRecipe>(id) is not { } shape)
        {
            Log.Error($"{kind} with id {id} was not found.");
            return;
        }
        foreach (var place in placeholders)
            Reveal(place.Transform.Position, () => place.SetRenderData(shape, material ?? World.Graphics.PlainMaterial));
    }

    private void Sweep(int number)
    {
        Save.SetTrashCleaned(_type, number, _trashEmitters.Count);
        if (!IsRoomCleaned)
            return;
        CustomVfx.Create(CustomVfxType.FxLeaves, Bounds.Center with { Y = Bounds.Min.Y + 1 });
        ShowLitter(false);
    }

    private void ShowLitter(bool isShown) => _litter.ForEach(litter => litter.SetActive(isShown));
}
