namespace Tidemark.Game;

/// <summary>
/// Tells on the task card how much the player has of what he needs: of each kind of goods, or of the coins. If the <see cref="Guide"/> has some
/// advice for him, such as to make room in his backpack, the card says that.
/// </summary>
public sealed partial class MissingGoods : Component
{
    private const int ManyKinds = 3;                        // if the price is made of so many kinds of goods, their numbers take the place of the prize

    [Authored] private SceneObject _rows = null!;
    [Authored] private List<MissingCounter> _counters = [];
    [Authored] private Box _go = null!;                     // tells the player what to do now: on the bar, or in a line above it if the backpack is full
    [Authored] private LocalizedTextModule _goText = null!;

    private UIProgressBar _fill = null!;
    private MissionCondition? _task;                        // the condition that the card shows
    private bool _isPaying;                                 // the player pays somewhere, and wants to see the numbers instead of advice

    // Called when the card shows its front again, perhaps without a mission.
    protected override void OnEnabled()
    {
        Guide.Current.Decided += Tell;
        Tell();
    }

    protected override void OnDisabled()
    {
        Guide.Current.Decided -= Tell;
        (_task, _isMade, _fill.Share) = (null, false, null);
        FitCard(0);
    }

    protected override void OnUpdate()
    {
        if (_isPaying == (Doings.Current.Business == Business.Pay))
            return;
        _isPaying = !_isPaying;
        Tell();
    }

    private void Tell()
    {
        var guide = Guide.Current;
        // The check marks of a site that was paid just now stay until the card turns over to the reward, and so does the size of the card.
        if (guide.Task is null && _task is { WasPerformed: true } && !_go.SceneObject.IsActive && (_isMade || _rows.IsActive && _task.WantedGoods.Count > 0))
            return;
        _task = guide.Task;
        CountSource(guide);
        if (_task is not null && guide.CountsGoods)
            ShowGoods(guide);
        else if (_task is { WantedCoins: { } price } && guide.Advice != Advice.Sweep)
            ShowCoins(price, guide.Advice);
        else if (guide.Advice != Advice.None)
            Show(0, guide.Advice);
        else
            Clear();
    }

    private void ShowGoods(Guide guide)
    {
        var price = guide.Price;
        for (var i = 0; i < _counters.Count; i++)
        {
            _counters[i].SceneObject.SetActive(i < price.Count);
            if (i < price.Count)
                _counters[i].Show(price[i].Type, price[i].Count - guide.CountLacking(price[i].Type), price[i].Count);
        }
        Show(price.Count, _isPaying && guide.Advice != Advice.JoinPieces ? Advice.None : guide.Advice);
    }

    private void ShowCoins(int price, Advice advice)
    {
        for (var i = 0; i < _counters.Count; i++)
            _counters[i].SceneObject.SetActive(i == 0);
        _counters[0].Show(ResourceType.Money, GameSaveData.Current.GetMoney(), price);
        Show(1, advice);
    }
}
