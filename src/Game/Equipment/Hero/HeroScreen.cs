namespace Tidemark.Game;

/// <summary>The hero's wardrobe.</summary>
public sealed partial class HeroScreen : PopupScreen<HeroScreen, HeroScreen.Parameters, object>
{
    private const string OldDefaultName = "岛主";        // older saves hold this name for a player who has chosen none
    private const int FewestCards = 16;                 // as many as are seen without scrolling
    private const int CardsInRow = 4;
    private const float TipDelay = 0.3f;                // seconds

    [Authored] private SceneObject _hero = null!;
    [Authored] private CharacterAnimator _characterAnimator = null!;
    [Authored] private List<EquipmentItemSlot> _currentEquipment = [];
    [Authored] private List<EquipmentSummary> _equipmentSummary = [];
    [Authored] private InventoryEquipmentItemCard _equipmentCardPrefab = null!;
    [Authored] private Grid _scrollGrid = null!;
    [Authored] private InputField _playerName = null!;
    [Authored] private LocalizedTextModule _playerLevel = null!;
    [Authored] private LoomButton _flagButton = null!;

    private readonly List<InventoryEquipmentItemCard> _cards = [];
    private GameSaveData? _save;
    private bool _isLeaving;

    // No enemy may attack while the hero dresses.
    protected override bool PausesGame => true;

    private static GameSaveData Save => GameSaveData.Current;
    private static string DefaultName => GameSurroundings.Current.GetText("player_default_name_key");

    public void Close() => Close(null);

    protected override void OnLoaded(Parameters parameters)
    {
        Helpers.RemoveRendererStrokes(_hero.GetComponentsInChildren<Renderer>(includeInactive: true));
        _playerName.Value = string.IsNullOrWhiteSpace(Save.PlayerName) || Save.PlayerName == OldDefaultName ? DefaultName : Save.PlayerName;
        _playerLevel.Formatter = (culture, text) => string.Format(culture, text, Save.PlayerXPLevel);
        foreach (var slot in _currentEquipment)
        {
            slot.Initialize(Save.GetEquippedItem(slot.EquipmentType));
            slot.Pressed += _ => OpenEquipmentInfo(slot);
        }
        _flagButton.OnClick += ShowVavazovo;
        FillGrid();
        UpdateArrows();
        World.Ui.Focus.Goal = (FindNews() ?? FindBest(_cards))?.GetComponent<LoomButton>();
        base.OnLoaded(parameters);
        foreach (var summary in _equipmentSummary)
            summary.Initialize(summary.StatsTypes);
        UpdateSummary(showChange: false);
        _save = Save;
        _save.UpgradeApplied += OnUpgradeApplied;
        if (Save.FirstEquippedItemTutorialStep == 1 || Save.FirstSwordTutorialStep == 1)
            TutorialController.Instance?.HideAll();
        StartRoutine(ShowNewItems());
        AnalyticsHelper.OpenHeroScreen();
    }

    protected override void Close(object? result)
    {
        if (_isLeaving)
            return;
        _isLeaving = true;
        Save.PlayerName = string.IsNullOrWhiteSpace(_playerName.Value) || _playerName.Value == DefaultName ? "" : _playerName.Value;
        AdsService.ShowInterstitial("ad_interstitial_hero_screen_out", () => base.Close(null));
    }

    protected override void OnDestroyed()
    {
        _save?.UpgradeApplied -= OnUpgradeApplied;
        base.OnDestroyed();
    }

    private void OnUpgradeApplied(UpgradeType type) => UpdateSummary(showChange: true);

    private static void ShowVavazovo() => VavazovoScreen.ShowFor(GameSettings.Instance.IslandMapContainers[0].LevelName);

    private void FillGrid()
    {
        foreach (var item in Save.GetInventory())
        {
            if (!_currentEquipment.Exists(slot => slot.ItemKey == item.Key))
                AddCard(item);
        }
        while (_cards.Count < FewestCards || _cards.Count % CardsInRow != 0)
            AddCard(null);
    }

    private InventoryEquipmentItemCard AddCard(EquipmentItem? item)
    {
        var card = World.Instantiate(_equipmentCardPrefab, _scrollGrid.Transform);
        card.Initialize(item);
        card.Pressed += _ => OpenItemInfo(card);
        _cards.Add(card);
        return card;
    }

    /// <summary>The new piece that the hero should wear, else the first new one.</summary>
    private InventoryEquipmentItemCard? FindNews() => FindBest(_cards.FindAll(static card => card.IsMarkedNew)) ?? _cards.Find(static card => card.IsMarkedNew);

    /// <summary>The piece that the player should try first; null if none is better than what the hero wears.</summary>
    private InventoryEquipmentItemCard? FindBest(List<InventoryEquipmentItemCard> cards) => cards
        .Where(card => card.IsBetter && !cards.Exists(other => other.Beats(card)))
        .OrderBy(card => _cards.IndexOf(card) >= FewestCards)
        .ThenByDescending(static card => card.Worth)
        .FirstOrDefault();

    /// <summary>Scrolls to a new piece. In a tutorial a hand points at the piece to put on.</summary>
    private IEnumerator<Wait> ShowNewItems()
    {
        yield return Wait.UnscaledSeconds(TipDelay);
        if (FindNews() is { } news)
            _scrollGrid.GetComponentInParent<ScrollView>()!.Show(news.RectTransform, glides: true);
        // Armour is put on when it is found, so there may be nothing to choose yet.
        if (Save.FindItemToPointAt(1) is not { } item || _cards.Find(card => card.ItemKey == item.Key) is not { } target)
            yield break;
        if (Save.FirstEquippedItemTutorialStep == 1)
            Save.FirstEquippedItemTutorialStep++;
        else
            Save.FirstSwordTutorialStep++;
        if (TutorialController.Instance is not { } pointers)
            yield break;
        pointers.Shade.ShowBindedToRectTransform(target.RectTransform, 0);
        pointers.ClickTutorial.ShowBindedToUiObject(target.Transform, ClickTutorial.BelowMiddle, 0);
    }

    /// <param name="HidePetAndBag">Changes nothing: the page has no slots for a pet and a backpack.</param>
    public sealed record Parameters(bool HidePetAndBag = true);
}
