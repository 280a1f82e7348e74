namespace Tidemark.Game;

/// <summary>The counter of one kind of money.</summary>
public sealed class CurrencyControl : Component
{
    private const float StayTime = 3;                       // seconds
    private const float FadeTime = 0.17f;                   // seconds

    [Authored] private Image _icon = null!;
    [Authored] private UIIntTextValue _value = null!;
    [Authored] private Box? _root;
    [Authored] private Canvas? _childCanvas;
    [Authored] private int _defaultSorting = 50;
    [Authored] private int _onTopSorting = 100;
    [Authored] private bool _rests;                         // hides the counter unless it changes or is needed

    private Group? _group;
    private int _amount;
    private double _awakeUntil;
    private bool _isOnTop;

    public Image Image => _icon;

    /// <summary>The value that the counter shows, or counts to.</summary>
    public int Amount => _amount;
    public Box RectTransform => GetComponent<Box>()!;

    /// <summary>The part that bounces when money arrives.</summary>
    public Box Root => _root ??= RectTransform;

    private bool IsAwake => _isOnTop || World.Clock.UnscaledTime < _awakeUntil;

    public void Init(ICurrency currency, int value)
    {
        _icon.Sprite = currency.Icon;
        Begin(value);
    }

    /// <summary>Shows a value that is no news to the player, so a hidden counter stays hidden.</summary>
    public void Begin(int value)
    {
        _amount = value;
        _value.Show(value);
        if (_rests && !IsAwake)
            SceneObject.SetActive(false);
    }

    /// <param name="duration">Seconds of counting; 0 shows the value at once.</param>
    public void SetValueTo(int value, float duration)
    {
        if (value != _amount)
            Wake(duration + StayTime);
        _amount = value;
        if (duration > 0)
            _value.AnimateTo(value, duration);
        else
            _value.Show(value);
    }

    /// <summary>Lifts the counter over other widgets while money flies to it or the player has to see it.</summary>
    public void SetOnTop(bool onTop)
    {
        if (onTop || _isOnTop)
            Wake(StayTime);
        _isOnTop = onTop;
        _childCanvas?.Order = onTop ? _onTopSorting : _defaultSorting;
    }

    protected override void OnUpdate()
    {
        if (!_rests || _group is null)
            return;
        _group.Alpha = Math.Clamp(_group.Alpha + (IsAwake ? Clock.Step : -Clock.Step) / FadeTime, 0, 1);
        // Switched off, the counter leaves the column, so that the others close up.
        if (_group.Alpha <= 0)
            SceneObject.SetActive(false);
    }

    private void Wake(float seconds)
    {
        if (!_rests)
            return;
        _awakeUntil = World.Clock.UnscaledTime + seconds;
        if (SceneObject.IsActive)
            return;
        _group ??= GetComponent<Group>();
        _group?.Alpha = 0;
        SceneObject.SetActive(true);
    }
}
