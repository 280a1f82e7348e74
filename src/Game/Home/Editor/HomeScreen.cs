using System.Numerics;

namespace Tidemark.Game;

/// <summary>The furniture editor: a list of what the player owns, and buttons for the piece in his hand.</summary>
public sealed partial class HomeScreen : UIScreen<HomeScreen>
{
    private const float BannerHeight = 100;                 // units that an advert takes at the lower edge
    private const float PanelDelay = 0.2f;                  // seconds

    [Authored] private LoomButton _closeButton = null!;
    [Authored] private LoomButton _turnLeftButton = null!;
    [Authored] private LoomButton _turnRightButton = null!;
    [Authored] private LoomButton _placeButton = null!;
    [Authored] private LoomButton _removeButton = null!;
    [Authored] private HomeScreenPageContainer _objectSelectPanel = null!;
    [Authored] private HomeScreenPageContainer _objectPlacementPanel = null!;
    [Authored] private InteriorDragController _interiorDragController = null!;
    [Authored] private List<HomeScreenTab> _tabButtons = [];
    [Authored] private List<RoomObjectSelectTab> _pages = [];
    [Authored] private LocalizedTextModule _roomName = null!;

    /// <summary>The kind of things that the list shows.</summary>
    public HomeScreenType HomeScreenType
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            UpdatePage();
        }
    } = HomeScreenType.None;

    public InteriorObject? Selected => _interiorDragController.Selected;

    private static HomeRoomSet? Home => HomeRoomSet.Instance;
    private static GameSaveData Save => GameSaveData.Current;

    public static Sprite? GetHomePartIcon(string id) => World.Current.Content.Find<Sprite>(id);

    /// <summary>Saves the furniture and closes the editor.</summary>
    public void Close()
    {
        if (IsClosing)
            return;
        ClosingStarted();
        Save.ClearNewPurchasedHomeProducts(HomeScreenType);
        _interiorDragController.RemoveSelection();
        if (Home is { } home)
            home.SaveInteriorObjects(callback: Leave);
        else
            Leave();
    }

    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args)
    {
        if (Interactable && Edition.GameCtrl.ShowBackCloseView)
            Close();
    }

    protected override void OnCreated()
    {
        _closeButton.OnClick += Close;
        _interiorDragController.SelectionChanged += OnSelectionChanged;
        _turnLeftButton.OnClick += OnTurnLeftButtonPressed;
        _turnRightButton.OnClick += OnTurnRightButtonPressed;
        _placeButton.OnClick += OnPlaceButtonPressed;
        _removeButton.OnClick += OnRemoveButtonPressed;
        foreach (var tab in _tabButtons)
            tab.TabWasPressed += TabButton;
        if (GameSettings.Instance.IsBannerEnabled)
            LiftOverBanner();
        // Hides all pages at first. Otherwise a button on a page that the player does not see could take the tutorial's hand away from the tab.
        UpdatePage();
        foreach (var page in _pages)
            Fill(page);
    }

    // Each automatic save includes the furniture, as the player may move it for minutes before he closes the editor.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        StorageService.Instance.AutoSaveStarted += NoteRooms;
    }

    protected override void OnDisabled()
    {
        StorageService.Instance.AutoSaveStarted -= NoteRooms;
        base.OnDisabled();
    }

    protected override void OnLoaded(object? parameters)
    {
        base.OnLoaded(parameters);
        if (Home?.CurrentRoom is { } room)
            _roomName.Key = GameSettings.Instance.HomeUpgradeVisualContainers[(int)room.Type].NameKey;
        TabButton(HomeScreenType.Interior);
        SwitchPanels(false);
    }

    private static void NoteRooms() => Home?.NoteInteriorObjects();

    private void LiftOverBanner()
    {
        foreach (var part in (ReadOnlySpan<Component>)[_objectSelectPanel, _objectPlacementPanel])
            part.GetComponent<Box>()!.Position += new Vector2(0, BannerHeight);
    }

    private void TabButton(HomeScreenType type)
    {
        Save.ClearNewPurchasedHomeProducts(HomeScreenType);
        HomeScreenType = type;
        foreach (var tab in _tabButtons)
            tab.ActiveState(tab.Type == type);
        if (FocusFrame.AreKeysInUse && FindNewPiece() is { } piece)
            World.Ui.Focus.Goal = piece;
    }

    private void UpdatePage()
    {
        foreach (var page in _pages)
            page.SceneObject.SetActive(page.Type == HomeScreenType);
    }

    /// <param name="isInHand">Whether a piece is in the hand. Its buttons then take the place of the list.</param>
    private void SwitchPanels(bool isInHand)
    {
        (isInHand ? _objectSelectPanel : _objectPlacementPanel).Hide(0);
        (isInHand ? _objectPlacementPanel : _objectSelectPanel).Show(PanelDelay);
    }

    private void OnSelectionChanged() => SwitchPanels(Selected is not null);

    private void Leave()
    {
        // Saves at once, so that a crash cannot undo the furnishing.
        StorageService.Instance.SaveInBackground();
        if (Save.CurrentTutorial == "PurchaseHome" && Save.WasHomeProductPlaced(GameSettings.Instance.FirstTutorialHomeProductPurchaseId))
            HomeRoomSet.ShowMessage("first_home_cleaning_3_key");
        Close(null);
    }
}
