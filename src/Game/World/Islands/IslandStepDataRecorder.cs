namespace Tidemark.Game;

/// <summary>Notes for the statistics what the player does on the way to the next mission.</summary>
public sealed class IslandStepDataRecorder : Component
{
    private GameSaveData _save = null!;

    public IslandStepData GetIslandStepData() => _save.IslandStepData;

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
        var data = GetIslandStepData();
        (data.CurrentLocation, data.CurrentMission) = (_save.CurrentLocation, _save.CurrentTutorial);
        if (World.State<Session>().IsCounted)
            return;
        World.State<Session>().IsCounted = true;
        data.SessionCount++;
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
        var data = GetIslandStepData();
        var amounts = difference > 0 ? data.IncommingCurrency : data.OutcommingCurrency;
        amounts[type] = amounts.GetValueOrDefault(type) + Math.Abs(difference);
    }

    private void OnCaveCompleted() => GetIslandStepData().CompletedCaveCount++;
    private void OnEnemyKilled() => GetIslandStepData().EnemyKillCountCount++;
    private void OnBackpackChanged(BackpackType backpack) => GetIslandStepData().BackPackCount++;
    private void OnMissionCompleted(string mission) => GetIslandStepData().CurrentMission = mission;
    private void OnPurchase(PurchaseProductResult result) => GetIslandStepData().IapProductIds.Add(result.ProductId);
    private void OnVideoOffered(string placement) => GetIslandStepData().RewardedVideoCount++;

    private void OnPetChanged(CharacterPetType pet)
    {
        if (pet != CharacterPetType.None)
            GetIslandStepData().PetCount++;
    }

    private sealed class Session
    {
        public bool IsCounted { get; set; }
    }
}
