using System.Globalization;

namespace Tidemark.Game;

/// <summary>The daily shop, which sells new equipment every day.</summary>
public sealed class DailyShopScreen : UIScreen<DailyShopScreen, DailyShopScreen.Parameters>, IGameplayScreen
{
    private const float SecondsInHour = 3600;

    [Authored] private LoomButton _closeButton = null!;
    [Authored] private Text _timer = null!;
    [Authored] private TicketRewardedVideoButtonModule _skipTimeButton = null!;
    [Authored] private List<LocalizedTextModule> _skipTimeTexts = [];
    [Authored] private ResourceCounter _resourceCounter = null!;
    [Authored] private EntityId _playerStorageEntity = null!;
    [Authored] private List<ShopItemView> _items = [];

    private ResourceType _resourceType;
    private int _shownSeconds = -1;

    private static GameSaveData Save => GameSaveData.Current;
    private static GameSettings Settings => GameSettings.Instance;

    public void Close() => Close(null);

    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args) => GoBack(args);

    protected override void OnLoaded(Parameters parameters)
    {
        _resourceType = Settings.DailyShopPricesType;
        _resourceCounter.ResourceType = _resourceType;
        _resourceCounter.Initialize(_playerStorageEntity);
        foreach (var card in _items)
        {
            card.Purchased += UpdateAvailability;
            card.CloseScreen += Close;
        }
        Offer(parameters.Items);
        PrepareSkipping();
        _closeButton.OnClick += Close;
        StartRoutine(HoldFoes());
        base.OnLoaded(parameters);
    }

    protected override void OnUpdate()
    {
        if (Save.NextDailyShopUpdateTime < World.Clock.UtcNow)
            Offer(Save.DailyShopItems);
        var left = Save.NextDailyShopUpdateTime - World.Clock.UtcNow;
        if (_shownSeconds == (int)left.TotalSeconds)
            return;
        _shownSeconds = (int)left.TotalSeconds;
        Helpers.SetTimerText(_timer, left);
    }

    private void Offer(IReadOnlyList<DailyShopItem> items)
    {
        if (items.Count != _items.Count)
            return;
        // If a mission sends the player here to buy equipment, one of the pieces should be better than his own.
        if (MissionsManager.Instance?.CurrentMission?.Condition is PurchaseAnyEquipmentMissionCondition { WasPerformed: false })
            EquipmentManager.OfferImprovement(items);
        var stash = Save.GetResource(ResourceStorage.PlayerStorageName, _resourceType);
        for (var i = 0; i < items.Count; i++)
            _items[i].Init(items[i], _resourceType, stash);
    }

    private void UpdateAvailability()
    {
        var stash = Save.GetResource(ResourceStorage.PlayerStorageName, _resourceType);
        foreach (var card in _items)
            card.UpdateAvailabilityState(stash);
    }

    private void PrepareSkipping()
    {
        if (!Settings.IsDailyShopTimeSkipEnabled)
        {
            _skipTimeButton.SceneObject.SetActive(false);
            return;
        }
        _skipTimeButton.TicketAdUseCompleted += (_, isEarned) =>
        {
            if (isEarned)
                Save.SkipDailyShopTime();
        };
        _skipTimeButton.Initialize("pass_mfzs", "SkipTimerDailyShop");
        var hours = (Settings.DailyShopSkipTime / SecondsInHour).ToString("0.#", CultureInfo.InvariantCulture);
        foreach (var text in _skipTimeTexts)
            text.Formatter = (culture, words) => string.Format(culture, words, hours);
    }

    public sealed record Parameters(IReadOnlyList<DailyShopItem> Items);
}
