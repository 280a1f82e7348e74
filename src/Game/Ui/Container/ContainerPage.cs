namespace Tidemark.Game;

/// <summary>Shows the goods of the backpack or of the player's chest. Chosen goods move from one to the other.</summary>
public sealed class ContainerPage : Component, InventoryElementHandler
{
    private const string Placement = "container_move";
    private const float HintTime = 0.8f;

    [Authored] private ContainerPageType _containerType = ContainerPageType.None;
    [Authored] private Transform _elementsContainer = null!;
    [Authored] private InventoryElement _elementPrefab = null!;
    [Authored] private LoomButton _button = null!;              // moves the chosen goods; both pages may share it
    [Authored] private int _minCellCount = 16;

    private readonly List<InventoryElement> _elements = [];
    private readonly List<ResourceType> _chosenTypes = [];
    private ResourceStorageContainer? _joined;

    public ContainerPageType ContainerType => _containerType;
    public string StorageName => _containerType.ToStorageName();
    public string StorageNameToMove => (_containerType == ContainerPageType.Container ? ContainerPageType.Inventory : ContainerPageType.Container).ToStorageName();

    private ResourceStorageContainer Source => GameSaveData.Current.GetStorage(StorageName);
    private ResourceStorageContainer Target => GameSaveData.Current.GetStorage(StorageNameToMove);

    /// <summary>Called each time the player turns to the page.</summary>
    public void InitializePage()
    {
        Leave();
        _joined = Source;
        _joined.ResourceUpdated += OnResourceUpdated;
        RefreshContent(reset: true);
    }

    /// <param name="reset">Whether to clear what the player has chosen.</param>
    public void RefreshContent(bool reset)
    {
        if (reset)
            _chosenTypes.Clear();
        var (source, filled) = (Source, 0);
        for (var type = ResourceType.Money + 1; type < ResourceType.Count; type++)
        {
            if (source.GetResource(type) is not (> 0 and var amount))
                continue;
            if (filled == _elements.Count)
                AddElement();
            _elements[filled++].UpdateElement(isLocked: false, isSelectable: true, type, amount, this);
        }
        for (var i = filled; i < _elements.Count; i++)
            _elements[i].UpdateElement(isLocked: true, isSelectable: false, ResourceType.None, 0, handler: null);
        _button.SetUseful(filled > 0);
        ShowChosen();
    }

    public void ElementWasChosen(ResourceType resourceType, bool chosen)
    {
        if (!chosen)
            _chosenTypes.Remove(resourceType);
        else if (!_chosenTypes.Contains(resourceType))
            _chosenTypes.Add(resourceType);
        ShowChosen();
    }

    /// <summary>Goods can be chosen if all of them fit beside those already chosen. The first choice may be too much; then only a part moves.</summary>
    public bool ElementCanBeChosen(ResourceType resourceType)
    {
        var (source, target) = (Source, Target);
        var chosen = target.TakesPlace(resourceType) ? _chosenTypes.Where(target.TakesPlace).Sum(type => (long)source.GetResource(type)) : 0;
        var room = target.GetAvailablePlace(resourceType);
        return room - chosen >= source.GetResource(resourceType) || chosen == 0 && room > 0;
    }

    public int GetChosenelementsAmount() => _elements.Where(element => element.IsChosen).Sum(element => Source.GetResource(element.ResourceType));

    protected override void OnCreated()
    {
        for (var i = 0; i < _minCellCount; i++)
            AddElement();
        _button.OnClick += Move;
    }

    protected override void OnDisabled() => Leave();

    private void AddElement() => _elements.Add(World.Instantiate(_elementPrefab, _elementsContainer));

    private void Leave()
    {
        _joined?.ResourceUpdated -= OnResourceUpdated;
        _joined = null;
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement) => RefreshContent(reset: false);

    private void ShowChosen()
    {
        foreach (var element in _elements)
            element.IsChosen = _chosenTypes.Contains(element.ResourceType);
    }

    private void Move()
    {
        if (!SceneObject.IsActiveInHierarchy)
            return;
        if (_chosenTypes.Count == 0)
        {
            AlertsService.Instance.ShowHint(null, "select_resources_to_move_key", HintTime);
            return;
        }
        var (source, target, chosen) = (Source, Target, _chosenTypes.ToArray());
        // The choice is cleared before the amounts change, as each change shows the grid anew.
        _chosenTypes.Clear();
        foreach (var type in chosen)
            source.RemoveResource(type, target.AddResource(type, source.GetResource(type), Placement), Placement);
    }
}
