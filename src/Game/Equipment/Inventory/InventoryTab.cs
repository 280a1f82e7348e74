namespace Tidemark.Game;

/// <summary>A tab of the backpack.</summary>
public sealed class InventoryTab : Component
{
    [Authored] private InventoryFilter _filter = new();
    [Authored] private Button _tabButton = null!;
    [Authored] private Graphic _backImage = null!;
    [Authored] private Graphic? _strokeImage;
    [Authored] private Color _activeMainColor = Color.White;
    [Authored] private Color _activeStrokeColor = Color.White;
    [Authored] private Color _inactiveMainColor = Color.White;
    [Authored] private Color _inactiveStrokeColor = Color.White;
    [Authored] private Transform? _activePlacement;
    [Authored] private Transform? _inactivePlacement;

    private bool? _isActive;

    public event Action<InventoryTab>? Selected;

    public InventoryFilter Filter => _filter;
    public bool IsActive => _isActive == true;

    public void SetActive(bool isActive)
    {
        if (_isActive == isActive)
            return;
        _isActive = isActive;
        _backImage.Color = isActive ? _activeMainColor : _inactiveMainColor;
        _strokeImage?.Color = isActive ? _activeStrokeColor : _inactiveStrokeColor;
        if ((isActive ? _activePlacement : _inactivePlacement) is { } placement)
            Transform.SetParent(placement);
    }

    protected override void OnStarted() => _tabButton.Clicked += () => Selected?.Invoke(this);
}
