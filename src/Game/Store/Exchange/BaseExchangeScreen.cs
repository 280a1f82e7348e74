namespace Tidemark.Game;

/// <summary>Trades goods for single pieces of other goods.</summary>
public abstract class BaseExchangeScreen<TScreen, TParameters, TElement> : PopupScreen<TScreen, TParameters, object>, IGameplayScreen
    where TScreen : BaseExchangeScreen<TScreen, TParameters, TElement>
    where TElement : BaseExchangeElement
{
    [Authored] private List<ChangePreviewElement> _previewElements = [];
    [Authored] private List<TElement> _exchangeElement = [];

    private ResourceStorageContainer? _backpack;
    private IReadOnlyList<ResourceType> _held = [];
    private bool _closeWasCalled;

    public void Close() => Close(null);

    /// <param name="rates">One rate for each row, from the top; null hides the row.</param>
    protected void ShowRates<TRate>(IReadOnlyList<TRate?> rates, Action<TElement, TRate> bind) where TRate : class
    {
        for (var i = 0; i < _exchangeElement.Count; i++)
        {
            var rate = i < rates.Count ? rates[i] : null;
            _exchangeElement[i].SceneObject.SetActive(rate is not null);
            if (rate is not null)
                bind(_exchangeElement[i], rate);
        }
    }

    /// <param name="types">The goods that each <see cref="ChangePreviewElement"/> shows; an element whose kind is None is hidden.</param>
    protected void ShowHeld(IReadOnlyList<ResourceType> types)
    {
        _held = types;
        for (var i = 0; i < _previewElements.Count; i++)
            _previewElements[i].SceneObject.SetActive(i < types.Count && types[i] != ResourceType.None);
        UpdateHeld();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _backpack = GameSaveData.Current.Backpack;
        _backpack.ResourceUpdated += OnResourceUpdated;
    }

    protected override void OnDisabled()
    {
        _backpack?.ResourceUpdated -= OnResourceUpdated;
        _backpack = null;
        base.OnDisabled();
    }

    protected override void Close(object? result)
    {
        if (_closeWasCalled)
            return;
        _closeWasCalled = true;
        SetInputActive(false);
        AdsService.ShowInterstitial("ad_interstitial_shop_screen_out", () => base.Close(null));
    }

    private void UpdateHeld()
    {
        for (var i = 0; i < _previewElements.Count && i < _held.Count; i++)
        {
            if (_held[i] != ResourceType.None)
                _previewElements[i].UpdateView(_held[i], GameSaveData.Current.GetResource(ResourceStorage.PlayerStorageName, _held[i]));
        }
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (_held.Contains(type) && !AnalyticsHelper.IgnorePlacements.Contains(placement))
            UpdateHeld();
    }
}
