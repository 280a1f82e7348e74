using System.Globalization;

namespace Tidemark.Game;

/// <summary>One cell of a grid of resources. It may be empty.</summary>
public sealed class InventoryElement : Component
{
    private const float RefusalTime = 0.8f;

    [Authored] private Graphic _back = null!;
    [Authored] private Image _icon = null!;
    [Authored] private Graphic _selection = null!;
    [Authored] private Text _counter = null!;
    [Authored] private SceneObject _lock = null!;
    [Authored] private Color _lockBackColor = Color.White;
    [Authored] private LoomButton _button = null!;

    private InventoryElementHandler? _handler;
    private bool _isChosen;

    public ResourceType ResourceType { get; private set; } = ResourceType.None;

    public bool IsChosen
    {
        get => _isChosen;
        set
        {
            _isChosen = value;
            _selection.SceneObject.SetActive(value);
        }
    }

    /// <param name="isLocked">Whether the cell is empty.</param>
    /// <param name="count">Below 0 none is shown.</param>
    /// <param name="handler">Without one the cell chooses for itself.</param>
    public void UpdateElement(bool isLocked, bool isSelectable, ResourceType resourceType, int count, InventoryElementHandler? handler)
    {
        (_handler, ResourceType, IsChosen) = (handler, resourceType, false);
        _button.IsInteractable = isSelectable;
        _button.SceneObject.SetActive(!isLocked);
        _counter.SceneObject.SetActive(!isLocked);
        _lock.SetActive(isLocked);
        _back.Color = isLocked ? _lockBackColor : Color.White;
        if (isLocked)
            return;
        _icon.Sprite = GameSettings.Instance.GetResourceIcon(resourceType);
        _counter.Value = count < 0 ? "" : count.ToString(CultureInfo.InvariantCulture);
    }

    protected override void OnCreated() => _button.OnClick += Choose;

    private void Choose()
    {
        if (_handler is null)
            IsChosen = !IsChosen;
        else if (IsChosen)
            _handler.ElementWasChosen(ResourceType, false);
        else if (_handler.ElementCanBeChosen(ResourceType))
            _handler.ElementWasChosen(ResourceType, true);
        else
            AlertsService.Instance.ShowMessage(null, "not_enough_storage_key", RefusalTime);
    }
}
