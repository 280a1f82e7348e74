namespace Tidemark.Game;

/// <summary>The counter of one kind of money.</summary>
public sealed class CurrencyControl : Component
{
    [Authored] private Image _icon = null!;
    [Authored] private UIIntTextValue _value = null!;
    [Authored] private Box? _root;
    [Authored] private Canvas? _childCanvas;
    [Authored] private int _defaultSorting = 50;
    [Authored] private int _onTopSorting = 100;
    [Authored] private bool _hidesWhenEmpty;

    private int _amount;
    private bool _isOnTop;

    public Image Image => _icon;
    public Box RectTransform => GetComponent<Box>()!;

    /// <summary>What bounces when something arrives.</summary>
    public Box Root => _root ??= RectTransform;

    public void Init(ICurrency currency, int value)
    {
        _icon.Sprite = currency.Icon;
        SetValueTo(value, 0);
    }

    /// <param name="duration">Seconds of counting; 0 shows the value at once.</param>
    public void SetValueTo(int value, float duration)
    {
        _amount = value;
        ShowOrHide();
        if (duration > 0)
            _value.AnimateTo(value, duration);
        else
            _value.Show(value);
    }

    /// <summary>Lifts the counter over other widgets, so that what flies to it is seen to arrive.</summary>
    public void SetOnTop(bool onTop)
    {
        _isOnTop = onTop;
        ShowOrHide();
        _childCanvas?.Order = onTop ? _onTopSorting : _defaultSorting;
    }

    private void ShowOrHide()
    {
        if (_hidesWhenEmpty)
            SceneObject.SetActive(_amount != 0 || _isOnTop);
    }
}
