namespace Tidemark.Game;

/// <summary>Shows on the task card which goods or coins the player still lacks, or the advice of the <see cref="Guide"/>.</summary>
public sealed partial class MissingGoods : Component
{
    private const int ManyKinds = 3;                        // from this many kinds of goods on, the card has no room for the prize

    [Authored] private SceneObject _rows = null!;
    [Authored] private List<MissingCounter> _counters = [];
    [Authored] private Box _go = null!;                     // says what the player shall do now
    [Authored] private LocalizedTextModule _goText = null!;

    private UIProgressBar _progressBar = null!;
    private MissionCondition? _task;
    private bool _isPaying;                                 // the hero is paying, so the player wants to see numbers and not advice

    protected override void OnEnabled()
    {
        Guide.Current.Decided += Tell;
        Tell();
    }

    protected override void OnDisabled()
    {
        Guide.Current.Decided -= Tell;
        (_task, _isMade, _progressBar.Share) = (null, false, null);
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
        // The check marks stay until the card turns over to the reward.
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
