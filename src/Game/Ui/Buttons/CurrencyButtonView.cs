namespace Tidemark.Game;

/// <summary>Colours a price button by whether the player can pay.</summary>
public sealed class CurrencyButtonView : Component
{
    [Authored] private Graphic? _view;
    [Authored] private Graphic? _back;
    [Authored] private Graphic? _back2;
    [Authored] private Color _activeBackColor = Color.White;
    [Authored] private Color _activeBack2Color = Color.White;
    [Authored] private Color _activeFrontColor = Color.White;
    [Authored] private Color _inactiveBackColor = Color.White;
    [Authored] private Color _inactiveBack2Color = Color.White;
    [Authored] private Color _inactiveFrontColor = Color.White;
    [Authored] private Color? _activeEdgeColor;             // both edge colours count only if the view is a Plate
    [Authored] private Color? _inactiveEdgeColor;

    private LoomGameSaveData? _save;
    private int _currencyType;
    private int _cost;
    private bool _isActive = true;

    public bool IsActive
    {
        get => _isActive;
        set
        {
            if (_isActive == value)
                return;
            _isActive = value;
            _view?.Color = value ? _activeFrontColor : _inactiveFrontColor;
            if (_view is Plate plate)
                plate.Edge = (value ? _activeEdgeColor : _inactiveEdgeColor) ?? plate.Edge;
            _back?.Color = value ? _activeBackColor : _inactiveBackColor;
            _back2?.Color = value ? _activeBack2Color : _inactiveBack2Color;
        }
    }

    /// <param name="currencyType">A <see cref="Currency"/>.</param>
    public void Init(int currencyType, int cost)
    {
        (_currencyType, _cost) = (currencyType, cost);
        IsActive = LoomGameSaveData.Instance!.GetCurrency(currencyType) >= cost;
    }

    protected override void OnEnabled()
    {
        _save = LoomGameSaveData.Instance;
        _save?.CurrencyChanged += OnCurrencyChanged;
    }

    protected override void OnDisabled() => _save?.CurrencyChanged -= OnCurrencyChanged;

    private void OnCurrencyChanged(int index, int total, int difference, string placement)
    {
        if (index == _currencyType)
            IsActive = total >= _cost;
    }
}
