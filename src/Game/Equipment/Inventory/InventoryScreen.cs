using System.Globalization;
using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows what the player carries, and lets him throw some of it away.</summary>
public sealed partial class InventoryScreen : PopupScreen<InventoryScreen, InventoryScreen.Parameters, object>, IGameplayScreen
{
    public const int ElementInRow = 4;
    public const int RowsFull = 4;
    public const int RowsSmall = 5;

    [Authored] private LoomButton _dropButton = null!;
    [Authored] private Image? _picture;                         // the picture of the backpack that the hero wears
    [Authored] private Text? _counters;
    [Authored] private Grid _grid = null!;
    [Authored] private InventoryElement _elementPrefab = null!;
    [Authored] private List<InventoryTab> _tabs = [];
    [Authored] private int _fullCellHeight = 200;
    [Authored] private int _smallCellHeight = 165;

    private readonly List<InventoryElement> _elements = [];
    private InventoryFilter? _activeFilter;
    private int _rows = RowsFull;
    private ResourceStorageContainer? _backpack;

    public sealed record Parameters(IReadOnlyList<UpgradeType> Upgrades);

    public void Close() => Close(null);

    public void RefreshContent()
    {
        var backpack = GameSaveData.Current.Backpack;
        var (hasCounters, hasTrash) = (_activeFilter?.ShowCounters ?? true, _activeFilter?.ShowTrashButton ?? true);
        // Goods that come in meanwhile must not change what the player has chosen.
        var (filled, chosen, hasChoice) = (0, FindChosen(), false);
        for (var type = ResourceType.Money; type < ResourceType.Count; type++)
        {
            if (ResourceStorageContainer.IsCurrency(type) || _activeFilter?.IsAllowed(type) == false || backpack.GetResource(type) is not (> 0 and var amount))
                continue;
            if (filled == _elements.Count)
                AddRows(1);
            var canBeDropped = hasTrash && !ResourceStorageContainer.IsZeroPlaceResource(type);
            hasChoice |= canBeDropped;
            _elements[filled].UpdateElement(isLocked: false, canBeDropped, type, hasCounters ? amount : -1, handler: null);
            _elements[filled++].IsChosen = canBeDropped && chosen.Contains(type);
        }
        AddRows(_rows - _elements.Count / ElementInRow);
        RemoveRows((_elements.Count - Math.Max(filled, _rows * ElementInRow)) / ElementInRow);
        for (var i = filled; i < _elements.Count; i++)
            _elements[i].UpdateElement(isLocked: true, isSelectable: false, ResourceType.None, 0, handler: null);
        _dropButton.SetUseful(hasChoice);
        _counters?.Value = string.Create(CultureInfo.InvariantCulture, $"{backpack.ResourcesTotal} / {backpack.ResourcesLimit}");
        ForceRebuildLayoutImmediate();
    }

    protected override void OnCreated()
    {
        _dropButton.OnClick += Drop;
        foreach (var tab in _tabs)
        {
            tab.SetActive(tab == _tabs[0]);
            tab.Selected += ShowTab;
        }
        _activeFilter = _tabs.Count > 0 ? _tabs[0].Filter : null;
        ApplyFilterOptions();
    }

    protected override void OnLoaded(Parameters parameters)
    {
        RefreshContent();
        if (GameSettings.Instance.BackpackEndlessEnable && GameSettings.Instance.GetBackPackOfferIcon(GameSaveData.Current.PlayerCharacterBackpack) is { } look)
            _picture?.Sprite = look;
        _backpack = GameSaveData.Current.Backpack;
        _backpack.ResourceUpdated += OnResourceUpdated;
        base.OnLoaded(parameters);
    }

    protected override void Close(object? result)
    {
        StopListening();
        base.Close(result);
    }

    protected override void OnDestroyed()
    {
        StopListening();
        base.OnDestroyed();
    }

    private void StopListening()
    {
        _backpack?.ResourceUpdated -= OnResourceUpdated;
        _backpack = null;
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement) => RefreshContent();

    private void ShowTab(InventoryTab chosen)
    {
        if (chosen.IsActive)
            return;
        foreach (var tab in _tabs)
            tab.SetActive(tab == chosen);
        _activeFilter = chosen.Filter;
        ApplyFilterOptions();
        RefreshContent();
        _grid.Transform.Parent!.GetComponent<ScrollView>()!.NormalizedPosition = Vector2.UnitY;
    }

    private void ApplyFilterOptions()
    {
        _rows = _activeFilter?.ShowCounters ?? true ? RowsFull : RowsSmall;
        _grid.Cell = new Vector2(_grid.Cell.X, _rows == RowsFull ? _fullCellHeight : _smallCellHeight);
        _dropButton.SceneObject.SetActive(_activeFilter?.ShowTrashButton ?? true);
    }

    private void AddRows(int rows)
    {
        for (var i = 0; i < rows * ElementInRow; i++)
            _elements.Add(World.Instantiate(_elementPrefab, _grid.Transform));
    }

    private void RemoveRows(int rows)
    {
        for (var i = 0; i < rows * ElementInRow; i++)
        {
            // Switched off at once, so that the grid leaves no gap.
            _elements[^1].SceneObject.SetActive(false);
            World.Destroy(_elements[^1].SceneObject);
            _elements.RemoveAt(_elements.Count - 1);
        }
    }
}
