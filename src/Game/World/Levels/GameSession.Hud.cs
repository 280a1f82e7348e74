namespace Tidemark.Game;

// The buttons of the level. They come one after another.
public sealed partial class GameSession
{
    private const float ShowTime = 0.2f;                    // seconds
    private const float NewsTime = 4;                       // seconds for which the player must see a piece of news before it hides
    private const float NewsStep = 0.1f;                    // seconds between two checks whether the player can see the news
    private const float PauseBetweenButtons = 0.15f;        // seconds
    private const int HomeGroup = 1;                        // index of the home's own buttons in _canvasGroups

    [Authored] private LoomButton? _inventoryButton;
    [Authored] private LoomButton? _heroButton;
    [Authored] private LoomButton? _storeButton;
    [Authored] private LoomButton? _mapButton;
    [Authored] private Group? _homeFakeButton;              // tells that something new for the home has arrived
    [Authored] private SceneObject? _homeEditorButton;
    [Authored] private List<Group> _canvasGroups = [];      // parts of the HUD that fade together

    public void ShowUI()
    {
        if (Settings.DontShowUI)
            return;
        SetCanvasGroupsAlpha(1, 0);
        if (Location.Instance is { IntroScene: true })
            return;
        var delay = 0f;
        if (_taskCard is { IsInitialized: true })
        {
            _taskCard.ShowCard();
            if (_lateReward is { } rest)
                _taskCard.MakePerformed(rest);
            _lateReward = null;
            delay = PauseBetweenButtons;
        }
        if (!Settings.HideInventoryButton && _inventoryButton is not null)
        {
            Show(_inventoryButton, delay);
            UIInventoryButton.Instance?.RefreshCounter();
            delay += PauseBetweenButtons;
        }
        if (!Settings.HideHeroButton && UpdateHeroButton(delay))
            delay += PauseBetweenButtons;
        if (!Settings.HideStoreButton)
            UpdateStoreButton(delay);
        // A level without a MapDescriptor has no map.
        if (_mapButton is null || World.Find<MapDescriptor>() is null)
            return;
        _mapButton.SceneObject.SetActive(true);
        Show(_mapButton, delay);
    }

    /// <param name="time">Seconds that the change takes.</param>
    public void SetCanvasGroupsAlpha(float value, float time)
    {
        foreach (var group in _canvasGroups)
        {
            World.Tweens.Kill(group);
            if (time > 0)
                group.FadeTo(value, time);
            else
                group.Alpha = value;
        }
    }

    /// <summary>Draws nothing of the level while a screen covers it all.</summary>
    public void OptimizeRenderingForFullscreenPopup(bool isCovered)
    {
        GameplayCamera.Instance?.Camera.Enabled = !isCovered;
        GameManager.Instance?.HudManager.Canvas.Enabled = !isCovered;
        _canvas?.Enabled = !isCovered;
    }

    /// <summary>Draws the level again when the screen that covers it begins to close.</summary>
    public static void StopOptimizeRenderingForFullscreenPopup<T>(T _) => Instance?.OptimizeRenderingForFullscreenPopup(false);

    /// <summary>Shows the hero's button once he has something to wear.</summary>
    /// <returns>Whether the button has come just now.</returns>
    public bool UpdateHeroButton(float showDelay)
    {
        if (_heroButton is null || !IsRunning || !GameSaveData.Current.IsFirstEquippedItemWasCollected)
            return false;
        var isNew = !_heroButton.SceneObject.IsActive;
        if (isNew)
        {
            _heroButton.SceneObject.SetActive(true);
            Show(_heroButton, showDelay);
        }
        StartRoutine(PointAtHeroButton(_heroButton.Transform));
        return isNew;
    }

    /// <summary>Shows the button of the store once the store is open to the player.</summary>
    /// <returns>Whether the button has come just now.</returns>
    public bool UpdateStoreButton(float showDelay)
    {
        if (_storeButton is null or { SceneObject.IsActive: true } || !IsRunning || !GameSaveData.Current.IsStoreAvailable
            || !GameSettings.Instance.IapSettings.IapStoreAvailable || !ZephkitApp.purchasesEnabled)
        {
            return false;
        }
        _storeButton.SceneObject.SetActive(true);
        Show(_storeButton, showDelay);
        GameSaveData.Current.StoreTutorialWasShown = true;
        return true;
    }

    /// <summary>Something new for the home has arrived: the HUD says so for a while.</summary>
    public void OnNewHomeItemCountChange(bool hasNew)
    {
        if (Settings.HideHomeFakeButton || _homeFakeButton is not { } news || !SceneObject.IsActiveInHierarchy || news.SceneObject.IsActive)
            return;
        news.SceneObject.SetActive(true);
        (news.Alpha, news.Transform.LocalScale) = (0, System.Numerics.Vector3.Zero);
        news.ShowCanvasGroup();
        StartRoutine(HideOnceRead(news));
    }

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    private static Group GroupOf(LoomButton button) => button.GetComponent<Group>() ?? throw new InvalidOperationException($"'{button.SceneObject.Path}' has no group.");
    private static void Show(LoomButton button, float delay) => GroupOf(button).ShowCanvasGroup(delay, ShowTime);

    /// <summary>Hides the news when the player has had the time to read it.</summary>
    private IEnumerator<Wait> HideOnceRead(Group news)
    {
        var buttons = news.Transform.Parent!.SceneObject.GetComponent<Group>()!;
        for (var rest = NewsTime; rest > 0; rest = Eye.IsFree(Attention.Screen) && buttons.Alpha > 0 ? rest - NewsStep : NewsTime)
            yield return Wait.UnscaledSeconds(NewsStep);
        news.HideCanvasGroup();
        yield return Wait.UnscaledSeconds(ShowTime);
        news.SceneObject.SetActive(false);
    }

    private void PrepareHud()
    {
        _canvas ??= GetComponent<Canvas>();
        _canvas?.Camera = UICamera.Instance?.Camera;
        SetCanvasGroupsAlpha(0, 0);
        foreach (var button in (LoomButton?[])[_inventoryButton, _heroButton, _storeButton, _mapButton])
        {
            if (button is null)
                continue;
            GroupOf(button).HideCanvasGroup(animated: false);
            button.SceneObject.SetActive(button == _inventoryButton);
        }
        _inventoryButton?.OnClick += ShowInventory;
        _mapButton?.OnClick += ShowMap;
        _storeButton?.OnClick += ShowStore;
        _bundleOfferButton?.Button?.OnClick += OnIapOfferButtonClick;
        if (_taskCard is { IsInitialized: false })
            _taskCard.SceneObject.SetActive(false);
        _homeFakeButton?.SceneObject.SetActive(false);
        if (Settings.UseHomeEditor)
            _homeEditorButton?.SetActive(true);
        if (Settings.UseHomeCanvasGroup && _canvasGroups.Count > HomeGroup)
            _canvasGroups[HomeGroup].SceneObject.SetActive(true);
    }

    private void OnInventoryItemCollected(EquipmentItem item, string placement)
    {
        if (!Settings.HideHeroButton)
            UpdateHeroButton(0);
    }

    private void OnStoreBecomeAvailable()
    {
        if (!Settings.HideStoreButton)
            UpdateStoreButton(0);
    }
}
