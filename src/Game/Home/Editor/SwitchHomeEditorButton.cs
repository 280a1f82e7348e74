using System.Numerics;

namespace Tidemark.Game;

/// <summary>Opens the furniture editor. The button is there if the room that the hero entered last is clean.</summary>
public sealed class SwitchHomeEditorButton : Component, IFocusHint
{
    private const string ContentKey = nameof(HomeScreen);
    private const float BannerHeight = 100;                 // units
    private const float ReturnTime = 0.35f;                 // seconds
    private const float PointDelay = 1.5f;                  // seconds

    [Authored] private LoomButton _button = null!;
    [Authored] private Group _canvasBadge = null!;
    [Authored] private Group _gameplayGroup = null!;

    private readonly List<SceneObject> _hidden = [];
    private readonly List<Canvas> _coveredCanvases = [];
    private GameSaveData _save = null!;
    private NewsBadge _badge = null!;

    public bool ShowBadge => _badge.IsShown;

    public FocusRole Role => ShowBadge ? FocusRole.News : FocusRole.None;

    protected override void OnCreated()
    {
        _button.OnClick += OnClick;
        _badge = new NewsBadge(_canvasBadge);
        if (GameSettings.Instance.IsBannerEnabled)
            GetComponent<Box>()!.Position += new Vector2(0, BannerHeight);
        _save = GameSaveData.Current;
        _save.RoomCleaned += OnRoomCleaned;
        HomeRoomSet.Instance?.CurrentRoomChanged += OnCurrentRoomChanged;
        SceneObject.SetActive(false);
    }

    protected override void OnEnabled()
    {
        _save.NewHomeProductCountChange += OnNewHomeItemCountChange;
        OnNewHomeItemCountChange(false);
        _save.CurrentTutorialChanged += PointSoon;
        _save.HomeProductWasPurchased += PointSoon;
        PointSoon();
    }

    protected override void OnDisabled()
    {
        StopWaiting();
        _save.NewHomeProductCountChange -= OnNewHomeItemCountChange;
        _save.CurrentTutorialChanged -= PointSoon;
        _save.HomeProductWasPurchased -= PointSoon;
    }

    protected override void OnDestroyed()
    {
        _save.RoomCleaned -= OnRoomCleaned;
        ShowHud(true);
    }

    private void OnNewHomeItemCountChange(bool hasNew) => _badge.IsShown = _save.NewPurchasedHomeProductsCount > 0;

    private void OnCurrentRoomChanged(HomeRoom room)
    {
        SceneObject.SetActive(room.IsRoomCleaned);
        if (room is { Type: HomeRoomType.DefaultRoom, IsRoomCleaned: false })
            HomeRoomSet.ShowMessage("first_home_cleaning_1_key");
    }

    private void OnRoomCleaned(HomeRoomType type)
    {
        SceneObject.SetActive(HomeRoomSet.Instance?.CurrentRoom is { IsRoomCleaned: true });
        if (type == HomeRoomType.DefaultRoom)
            HomeRoomSet.ShowMessage("first_home_cleaning_2_key", PointSoon);
    }

    private void PointSoon(string news) => PointSoon();

    /// <summary>Points at the button soon, if the player owns a piece that the mission wants placed.</summary>
    private void PointSoon()
    {
        StopWaiting();
        if (_save.FindHomeProductToPlace() is null)
        {
            StopPointing();
            return;
        }
        Joystick.Instance?.Moved += ShowTutorial;
        Eye.WhenFree(this, MomentRank.Claim, Attention.Words, ShowTutorial, PointDelay);
    }

    private void StopWaiting()
    {
        Joystick.Instance?.Moved -= ShowTutorial;
        World.Tweens.Kill(this);
    }

    /// <summary>Removes the hand that points at this button.</summary>
    private void StopPointing()
    {
        if (TutorialController.Instance is { ClickTutorial.CurrentParams.Button: { } button } pointers && button.Transform == _button.Transform)
            pointers.HideAll();
    }

    private void ShowTutorial()
    {
        StopWaiting();
        if (TutorialController.Instance is not { } pointers || !SceneObject.IsActiveInHierarchy)
            return;
        pointers.HideAll();
        pointers.ClickTutorial.ShowBindedToUiObject(_button.Transform, ClickTutorial.BelowMiddle, 0);
    }

    private async void OnClick()
    {
        _button.IsInteractable = false;
        World.Tweens.Kill(this);
        var isThere = await AddressableHelper.TryDownloadIfRequiredAsync(ContentKey, showLoadingSplash: true, AppCancellationTokenSource.GlobalToken);
        // The hero may have left the home during the download.
        if (IsDestroyed)
            return;
        _button.IsInteractable = true;
        // A screen that has opened meanwhile may pause the game, and the editor would stand still.
        if (!isThere || Eye.IsOn(Attention.Screen))
            return;
        TutorialController.Instance?.HideAll();
        SetEditing(isEditing: true);
        HomeScreen.Show(_ => Leave());
    }

    private void Leave()
    {
        if (IsDestroyed)
            return;
        SetEditing(isEditing: false);
        PointSoon();
    }

    /// <summary>Hides the people and the HUD while the player furnishes, and shows them again afterwards.</summary>
    private void SetEditing(bool isEditing)
    {
        if (Location.Instance is not { } level)
            return;
        _gameplayGroup.Alpha = isEditing ? 0 : 1;
        ShowHud(!isEditing);
        if (isEditing)
        {
            HomeRoomSet.Instance?.HideMessage();
            foreach (var person in (ReadOnlySpan<Component?>)[level.PlayerCharacter, level.Princess])
            {
                if (person is not { SceneObject.IsActive: true })
                    continue;
                person.SceneObject.SetActive(false);
                _hidden.Add(person.SceneObject);
            }
            GameplayCamera.Instance?.Release();
            return;
        }
        foreach (var person in _hidden)
        {
            if (!person.IsAlive())
                continue;
            // Furniture may stand now where this person was.
            var place = HomeRoomSet.Instance?.FindStandingPlace(person.Transform.Position) ?? person.Transform.Position;
            person.Transform.Position = place;
            person.SetActive(true);
            person.GetComponent<NavAgent>()?.Warp(place);
        }
        _hidden.Clear();
        if (level.PlayerCharacter is { } hero)
            GameplayCamera.Instance?.Rejoin(hero, ReturnTime);
    }

    /// <summary>Shows or hides the whole HUD, which has several canvases.</summary>
    private void ShowHud(bool isShown)
    {
        foreach (var canvas in isShown ? _coveredCanvases : GameManager.Instance?.HudManager.Canvas.GetComponentsInChildren<Canvas>().FindAll(static canvas => canvas.Enabled) ?? [])
        {
            if (canvas.IsAlive())
                canvas.Enabled = isShown;
            if (!isShown)
                _coveredCanvases.Add(canvas);
        }
        if (isShown)
            _coveredCanvases.Clear();
    }
}
