using Tidemark.Game.Edition;

namespace Tidemark.Game;

/// <summary>Lets the player get a product for watching videos. Each press plays one video. After the last, the <see cref="StoreCard"/> gives him the goods.</summary>
public sealed partial class PurchaseProductButtonModule : ComponentModule<LoomButton>
{
    [Authored] private SceneObject? _loadingStateContent;
    [Authored] private SceneObject? _readyStateContent;
    [Authored] private SceneObject? _completeStateContent;
    [Authored] private string _productId = "";
    [Authored] private PurchaseProductOperationAlerts _alerts = PurchaseProductOptions.DefaultAlerts;

    private State _state;
    private Routine? _search;

    public event Action<PurchaseProductButtonModule, State>? StateChanged;

    /// <summary>Raised when the store knows the product. Only a button in the state Loading waits for that.</summary>
    public event Action<PurchaseProductButtonModule, StoreProduct?>? ProductDataLoaded;

    /// <summary>Raised when the player has earned the product.</summary>
    public event Action<PurchaseProductButtonModule, string>? PurchaseCompleted;

    /// <summary>Raised when a video was watched, but not yet the last one.</summary>
    public event Action<bool>? WatchVideoCompleted;

    internal event Action? ProductChanged;

    public LoomButton Button => MainComponent;
    public PurchaseProductOperationAlerts Alerts { get => _alerts; set => _alerts = value; }
    public bool IsProductAvailable => IapService.Instance.IsProductAvailable(ProductId);

    public string ProductId
    {
        get => _productId;
        set
        {
            if (_productId == value)
                return;
            _productId = value;
            ProductChanged?.Invoke();
        }
    }

    /// <param name="force">Applies the state again even if it is the present one.</param>
    public void SetState(State state, bool force = false)
    {
        if (string.IsNullOrEmpty(ProductId))
            state = State.None;
        if (!force && _state == state)
            return;
        _state = state;
        if (this.IsAlive())
            Apply(state);
        StateChanged?.Invoke(this, state);
    }

    protected override void OnStarted() => Button?.OnClick += Watch;

    private void Watch()
    {
        // A player who was interrupted before he got his product need not watch again.
        if (IapService.Instance.GetGiftDataById(ProductId) is { IsEarned: true })
            PurchaseCompleted?.Invoke(this, ProductId);
        else
            AD.OpenVideo(IapService.Instance.GetVideoNameById(ProductId), OnWatched);
    }

    private void OnWatched()
    {
        MyGameTj.self_Gift("gift", ProductId);
        if (IapService.Instance.SetGiftDataById(ProductId))
            PurchaseCompleted?.Invoke(this, ProductId);
        else
            WatchVideoCompleted?.Invoke(true);
    }

    private void Apply(State state)
    {
        Button.IsInteractable = state == State.Ready;
        if (state != State.Loading)
        {
            _search?.Stop();
            _search = null;
        }
        Show(_loadingStateContent, nameof(_loadingStateContent), state is not (State.Ready or State.Complete));
        Show(_readyStateContent, nameof(_readyStateContent), state == State.Ready);
        Show(_completeStateContent, nameof(_completeStateContent), state == State.Complete);
        if (state == State.Loading)
            _search ??= StartRoutine(Search());
    }

    private static void Show(SceneObject? content, string name, bool isShown)
    {
        if (content is null)
            Log.Error($"Missing reference to object {name}");
        else
            content.SetActive(isShown);
    }

    private IEnumerator<Wait> Search()
    {
        while (!IsProductAvailable)
            yield return Wait.Frame;
        _search = null;
        ProductDataLoaded?.Invoke(this, IapService.Instance.GetProduct(ProductId));
    }
}
