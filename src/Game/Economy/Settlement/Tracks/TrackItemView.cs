namespace Tidemark.Game;

/// <summary>One of the things that a <see cref="TrackScreen{TScreen, TParameters, TItem}"/> sells.</summary>
public abstract class TrackItemView : Component
{
    [Authored] private ResearchLabBlueprintItemState _lockState = null!;
    [Authored] private ResearchLabBlueprintItemState _unlockState = null!;
    [Authored] private ResearchLabBlueprintItemState _purchaseState = null!;
    [Authored] private Transform _gradeDescriptionRoot = null!;
    [Authored] private ResourceButtonModule _priceButtonModule = null!;
    [Authored] private LocalizedTextModule _unlockGradeDescriptionText = null!;
    [Authored] private LocalizedTextModule _purchasedGradeDescriptionText = null!;

    /// <summary>Raised when the player leaves the screen to get what he lacks.</summary>
    public event Action? CloseScreen;

    public enum State
    {
        None = 0,
        Locked = 1,
        Unlocked = 2,
        Purchased = 3,
    }

    public State ActiveState { get; private set; }

    protected Transform GradeDescriptionRoot => _gradeDescriptionRoot;

    protected virtual bool IsForSale => true;

    public abstract State GetState();

    /// <summary>Shows the present state at once, without a transition.</summary>
    public void UpdateState()
    {
        ActiveState = GetState();
        foreach (var state in (ReadOnlySpan<ResearchLabBlueprintItemState>)[_lockState, _unlockState, _purchaseState])
            state.SetActive(false);
        Find(ActiveState)?.SetActive(true);
        ShowLocked(ActiveState is State.Locked or State.None);
    }

    /// <summary>Shows the change to the new state; null when nothing has changed.</summary>
    public virtual Sequence? AnimateUpdateState(int activeIndex)
    {
        var state = GetState();
        if (state == ActiveState)
            return null;
        var (before, after) = (Find(ActiveState), Find(state));
        ActiveState = state;
        var sequence = World.Tweens.Sequence();
        sequence.SetId(this);
        before?.AppendHiding(sequence);
        if (state is State.Purchased or State.Unlocked)
            AppendUnlocking(sequence);
        sequence.AppendCallback(() =>
        {
            before?.SetActive(false);
            after?.SetActive(true);
        });
        after?.AppendShowing(sequence);
        return sequence;
    }

    public void KillTweens() => World.Tweens.Kill(this);

    protected void ShowPrice(GameSettings.ResourceSet price, string placement) => _priceButtonModule.Initialize(price.Type, price.Count, placement);

    /// <summary>Shows the name of the thing.</summary>
    protected void Describe(string? key, string arguments = "", bool isNamedWhenOwned = true)
    {
        foreach (var text in (ReadOnlySpan<LocalizedTextModule>)[_unlockGradeDescriptionText, _purchasedGradeDescriptionText])
        {
            var isShown = key is not null && (isNamedWhenOwned || text == _unlockGradeDescriptionText);
            text.SceneObject.SetActive(isShown);
            if (!isShown)
                continue;
            text.Key = key!;
            if (arguments.Length > 0)
                text.Formatter = (culture, words) => string.Format(culture, words, arguments);
        }
    }

    protected abstract void OnPurchased();

    /// <summary>Shows where the player gets what he lacks.</summary>
    /// <param name="callback">Called with true if the player leaves the screen to get it, else with false.</param>
    protected abstract void ShowHint(Action<bool> callback);

    protected virtual void ShowLocked(bool isLocked) { }
    protected virtual void AppendUnlocking(Sequence sequence) { }

    protected override void OnCreated()
    {
        _priceButtonModule.IsForSale = () => IsForSale;
        _priceButtonModule.SuccessPurchase += OnPurchased;
        _priceButtonModule.NotEnough += _ => ShowHint(isLeaving =>
        {
            if (isLeaving)
                CloseScreen?.Invoke();
        });
    }

    private ResearchLabBlueprintItemState? Find(State state) => state switch
    {
        State.Locked => _lockState,
        State.Unlocked => _unlockState,
        State.Purchased => _purchaseState,
        _ => null,
    };
}
