namespace Tidemark.Game;

/// <summary>A tab of the furniture editor, for one kind of things.</summary>
public sealed class HomeScreenTab : Component, IFocusHint
{
    private const float ActiveHeight = -8;                  // units
    private const float StartHeight = -36;                  // units

    [Authored] private HomeScreenType _type = HomeScreenType.None;
    [Authored] private Plate _back = null!;
    [Authored] private LoomButton _button = null!;
    [Authored] private Color _backColor = Color.White;
    [Authored] private Color _backEdge = Color.White;
    [Authored] private Color _activeBackColor = Color.White;
    [Authored] private Color _activeBackEdge = Color.White;
    [Authored] private Transform? _parentActive;
    [Authored] private Group _canvasBadge = null!;

    private Transform? _startParent;
    private GameSaveData? _save;
    private bool _tutorialFingerActive;
    private bool _isActive;
    private NewsBadge _badge = null!;

    public event Action<HomeScreenType>? TabWasPressed;

    public HomeScreenType Type => _type;
    public LoomButton Button => _button;

    public bool ShowBadge => _badge.IsShown;

    public FocusRole Role => _isActive ? FocusRole.Main : FocusRole.None;

    // New things in the list have the effort 0, so the focus frame starts at them and not at the tab.
    public int Effort => 1;

    public void ActiveState(bool isActive)
    {
        _isActive = isActive;
        (_back.Color, _back.Edge) = isActive ? (_activeBackColor, _activeBackEdge) : (_backColor, _backEdge);
        if (_parentActive is not null && _startParent is not null)
            Transform.SetParent(isActive ? _parentActive : _startParent);
        var box = GetComponent<Box>()!;
        box.Position = box.Position with { Y = isActive ? ActiveHeight : StartHeight };
    }

    protected override void OnCreated()
    {
        _startParent = Transform.Parent;
        _button.OnClick += ButtonWasPressed;
        _badge = new NewsBadge(_canvasBadge);
    }

    protected override void OnEnabled()
    {
        _save = GameSaveData.Current;
        _save.NewHomeProductCountChange += OnNewHomeItemCountChange;
        OnNewHomeItemCountChange(false);
        // While this tab is open, the hand points at the wanted piece itself.
        if (_isActive || _save.FindHomeProductToPlace() is not { } wanted || GameSettings.Instance.GetHomePartContentDescriptor(wanted)?.ScreenType != _type)
            return;
        TutorialController.Instance?.HideAll();
        TutorialController.Instance?.ClickTutorial.ShowBindedToUiObject(_button.Transform, -ClickTutorial.BelowMiddle, 0);
        _tutorialFingerActive = true;
    }

    protected override void OnDisabled()
    {
        _save?.NewHomeProductCountChange -= OnNewHomeItemCountChange;
        if (_tutorialFingerActive)
            TutorialController.Instance?.HideAll();
        _tutorialFingerActive = false;
    }

    private void ButtonWasPressed()
    {
        TabWasPressed?.Invoke(_type);
        ActiveState(true);
    }

    private void OnNewHomeItemCountChange(bool hasNew) => _badge.IsShown = _save!.GetNewPurchasedHomeProducts(_type) > 0;
}
