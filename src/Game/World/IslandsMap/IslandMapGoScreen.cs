namespace Tidemark.Game;

/// <summary>Asks for a sea chart, the price of the first trip to an island.</summary>
public sealed class IslandMapGoScreen : PopupScreen<IslandMapGoScreen, IslandMapGoScreen.Input, IslandMapGoScreen.Result>
{
    private const string Placement = "wild_island_trip";
    private const string FreeNoteKey = "hollow_after_1_key";
    private const float SailingTime = 0.3f;                     // seconds
    private const float SailingWay = 700;                       // units; far enough to leave the picture

    [Authored] private ResourceButtonModule _resourceButton = null!;
    [Authored] private LocalizedTextModule? _note;
    [Authored] private Transform? _ship;

    private bool _isPaid;

    public sealed record Input(BackpackType Type, int Places, int Time);

    public sealed record Result(bool OfferAccepted = false);

    protected override float ClosingTime => 0.2f;

    /// <summary>Once the price is paid, the island counts as visited, so that nobody pays twice.</summary>
    public static void ShowFor(string island, Action<Result?> callback) => Show(callback: callback, shownCallback: screen => screen.Answered += answer =>
    {
        if (answer is { OfferAccepted: true })
            GameSaveData.Current.SetIslandWasVisitedValue(island, true);
    });

    protected override void OnLoaded(Input parameters)
    {
        base.OnLoaded(parameters);
        _resourceButton.SuccessPurchase += OnPaid;
        _resourceButton.NotEnough += OnNotEnough;
        var settings = GameSettings.Instance;
        // After the end of the story the trip is free: with the stars back in the sky every ship finds its way.
        var isFree = GameSaveData.Current.HollowStoryWasShown;
        _resourceButton.Initialize(settings.WildIslandTripPriceType, isFree ? 0 : settings.WildIslandTripPriceAmount, Placement);
        if (isFree)
            _note?.SetKey(FreeNoteKey);
    }

    private void OnPaid()
    {
        if (_isPaid)
            return;
        _isPaid = true;
        TellResult(new Result(OfferAccepted: true));
        SetInputActive(false);
        FeedbacksLibrary.Instance?.PlaySpendResource(ResourceType.Money);
        if (_ship is null)
        {
            Close(new Result(OfferAccepted: true));
            return;
        }
        _ship.LocalMoveTo(_ship.LocalPosition + SailingWay * System.Numerics.Vector3.UnitX, SailingTime).SetEase(Ease.InQuad).SetUnscaled()
            .OnCompleted(() => Close(new Result(OfferAccepted: true)));
    }

    private void OnNotEnough(int missing)
    {
        if (GameSettings.Instance.WildIslandTripPriceType != ResourceType.Map)
        {
            NotEnough.Resources();
            return;
        }
        NotEnough.Maps(leadsAway =>
        {
            // If the player wants to be shown where to get a sea chart, the map has to close.
            if (leadsAway)
                UIScreenLayout.FindScreen<IslandsMapScreen>()?.Close();
            if (this.IsAlive())
                Close(new Result());
        });
    }
}
