namespace Tidemark.Game;

/// <summary>The button in the furniture editor for one thing that the player owns.</summary>
public sealed class RoomObjectSelectButton : FactoryProduct, IFocusHint
{
    [Authored] private Image _icon = null!;
    [Authored] private SceneObject _checkMark = null!;
    [Authored] private LoomButton _button = null!;
    [Authored] private SceneObject _badgeNew = null!;
    [Authored] private SceneObject _gain = null!;           // shows the experience that the home gets when the thing is placed
    [Authored] private Text _gainValue = null!;

    private Action<string>? _callback;
    private bool _tutorialActive;

    public string Id { get; private set; } = "";

    /// <summary>The focus frame starts at a new thing that is not placed yet: the player wants to see it in his room.</summary>
    public FocusRole Role => _badgeNew.IsActive && !Selected ? FocusRole.Main : FocusRole.None;

    public bool Selected
    {
        get => _checkMark.IsActive;
        set
        {
            _checkMark.SetActive(value);
            var gain = value ? 0 : GameSaveData.Current.GetHomeXPForPlacing(Id);
            _gain.SetActive(gain > 0);
            _gainValue.Value = $"+{gain}";
        }
    }

    public static RoomObjectSelectButton Create(string id, Transform parent, Action<string> callback)
    {
        var button = (RoomObjectSelectButton)RoomObjectSelectButtonFactory.Instance.Create(parent);
        (button.Id, button._callback, button.Selected) = (id, callback, false);
        button._icon.Sprite = HomeScreen.GetHomePartIcon(id);
        button.UpdateNewBadge();
        button.TryShowTutorial();
        return button;
    }

    public void UpdateNewBadge() => _badgeNew.SetActive(GameSaveData.Current.IsNewPurchasedHomeProduct(Id));

    protected override void OnCreated() => _button.OnClick += OnClick;
    protected override void OnEnabled() => TryShowTutorial();
    protected override void OnDisabled() => HideTutorial();

    private void OnClick()
    {
        HideTutorial();
        _callback?.Invoke(Id);
    }

    /// <summary>Points at the button if the present mission wants this thing placed.</summary>
    private void TryShowTutorial()
    {
        if (!SceneObject.IsActiveInHierarchy || GameSaveData.Current.FindHomeProductToPlace() != Id || TutorialController.Instance is not { } pointers)
            return;
        pointers.HideAll();
        pointers.ClickTutorial.ShowBindedToUiObject(_button.Transform, ClickTutorial.BelowMiddle, 0);
        _tutorialActive = true;
    }

    private void HideTutorial()
    {
        if (_tutorialActive)
            TutorialController.Instance?.HideAll();
        _tutorialActive = false;
    }
}
