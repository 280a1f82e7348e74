using System.Globalization;

namespace Tidemark.Game;

/// <summary>One cell of a grid of resources.</summary>
public sealed class InventoryElement : Component
{
    private const float RefusalTime = 0.8f;
    private const float PurposeTime = 2;

    [Authored] private Graphic _back = null!;
    [Authored] private Image _icon = null!;
    [Authored] private Graphic _selection = null!;
    [Authored] private Text _counter = null!;
    [Authored] private Text _name = null!;          // shown instead of the number
    [Authored] private SceneObject _lock = null!;
    [Authored] private Color _lockBackColor = Color.White;
    [Authored] private LoomButton _button = null!;

    private InventoryElementHandler? _handler;
    private bool _isChosen;
    private string _purpose = "";                   // the hint for a player who touches goods that he cannot choose
    private IAlert? _told;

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
    /// <param name="count">How much there is. Below 0 the name of the goods is shown instead.</param>
    public void UpdateElement(bool isLocked, bool isSelectable, ResourceType resourceType, int count, InventoryElementHandler? handler)
    {
        if (ResourceType != resourceType)
            StopTelling();
        (_handler, ResourceType, IsChosen) = (handler, resourceType, false);
        _purpose = isLocked || isSelectable ? "" : GameSettings.Instance.GetResourceFirstTimeFoundInfoKey(ResourceHelper.IsFossil(resourceType) ? ResourceType.FossilCommon : resourceType);
        _button.IsInteractable = isSelectable || _purpose.Length > 0;
        _button.SceneObject.SetActive(!isLocked);
        _counter.SceneObject.SetActive(!isLocked);
        _lock.SetActive(isLocked);
        _back.Color = isLocked ? _lockBackColor : Color.White;
        if (isLocked)
            return;
        _icon.Sprite = GameSettings.Instance.GetResourceIcon(resourceType);
        _name.Value = count < 0 ? LocalizationService.Instance.GetLocalizedString(GameSettings.Instance.GetResourceNameKey(resourceType)) : "";
        _counter.Value = count < 0 ? "" : count.ToString(CultureInfo.InvariantCulture);
    }

    protected override void OnCreated() => _button.OnClick += Choose;

    protected override void OnDisabled() => StopTelling();

    private void StopTelling()
    {
        _told?.Close();
        _told = null;
    }

    private void Choose()
    {
        if (_purpose.Length > 0)
            Tell();
        else if (_handler is null)
            IsChosen = !IsChosen;
        else if (IsChosen)
            _handler.ElementWasChosen(ResourceType, false);
        else if (_handler.ElementCanBeChosen(ResourceType))
            _handler.ElementWasChosen(ResourceType, true);
        else
            AlertsService.Instance.ShowMessage(null, "not_enough_storage_key", RefusalTime);
    }

    private void Tell()
    {
        StopTelling();
        _told = AlertsService.Instance.ShowAlert(new AlertOptions { LocalizationKey = _purpose, Duration = PurposeTime, ShowShade = false, IsLow = true });
    }
}
