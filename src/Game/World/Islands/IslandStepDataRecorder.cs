namespace Tidemark.Game;

/// <summary>Notes for the statistics what the player does on the way to the next mission.</summary>
public sealed class IslandStepDataRecorder : Component
{
    private GameSaveData _save = null!;

    // Read anew each time: a finished mission begins another record.
    private IslandStepData Data => _save.IslandStepData;

    protected override void OnCreated()
    {
        _save = GameSaveData.Current;
        _save.CurrencyChanged += OnCurrencyChanged;
        _save.CaveCompleted += OnCaveCompleted;
        _save.EnemyKilled += OnEnemyKilled;
        _save.PetChanged += OnPetChanged;
        _save.PlayerCharacterBackpackChanged += OnBackpackChanged;
        _save.TutorialCompleted += OnMissionCompleted;
        IapService.Instance.PurchaseProductComplete += OnPurchase;
        AnalyticsHelper.RewardedVideoOfferTracked += OnVideoOffered;
        (Data.CurrentLocation, Data.CurrentMission) = (_save.CurrentLocation, _save.CurrentTutorial);
        if (World.State<Session>().IsCounted)
            return;
        World.State<Session>().IsCounted = true;
        Data.SessionCount++;
    }

    protected override void OnDestroyed()
    {
        _save.CurrencyChanged -= OnCurrencyChanged;
        _save.CaveCompleted -= OnCaveCompleted;
        _save.EnemyKilled -= OnEnemyKilled;
        _save.PetChanged -= OnPetChanged;
        _save.PlayerCharacterBackpackChanged -= OnBackpackChanged;
        _save.TutorialCompleted -= OnMissionCompleted;
        IapService.Instance.PurchaseProductComplete -= OnPurchase;
        AnalyticsHelper.RewardedVideoOfferTracked -= OnVideoOffered;
    }

    private void OnCurrencyChanged(int currency, int total, int difference, string placement)
    {
        if (difference == 0)
            return;
        var type = ResourceHelper.ToResource((Currency)currency) ?? ResourceType.None;
        var amounts = difference > 0 ? Data.IncommingCurrency : Data.OutcommingCurrency;
        amounts[type] = amounts.GetValueOrDefault(type) + Math.Abs(difference);
    }

    private void OnCaveCompleted() => Data.CompletedCaveCount++;
    private void OnEnemyKilled() => Data.EnemyKillCountCount++;
    private void OnBackpackChanged(BackpackType backpack) => Data.BackPackCount++;
    private void OnMissionCompleted(string mission) => Data.CurrentMission = mission;
    private void OnPurchase(PurchaseProductResult result) => Data.IapProductIds.Add(result.ProductId);
    private void OnVideoOffered(string placement) => Data.RewardedVideoCount++;

    private void OnPetChanged(CharacterPetType pet)
    {
        if (pet != CharacterPetType.None)
            Data.PetCount++;
    }

    private sealed class Session
    {
        public bool IsCounted { get; set; }
    }
}
