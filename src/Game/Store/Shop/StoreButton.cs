namespace Tidemark.Game;

/// <summary>The store's button on the HUD. It glints while there is something new.</summary>
public sealed class StoreButton : ButtonWithBadge
{
    [Authored] private UIFlareFx _flareFx = null!;

    private GameSaveData _save = null!;

    public override bool ShowBadge
    {
        get => base.ShowBadge;
        set
        {
            if (base.ShowBadge == value)
                return;
            base.ShowBadge = value;
            if (value)
                _flareFx.PlayFx();
            else
                _flareFx.StopFx();
        }
    }

    /// <summary>Lets a picture of goods rise from the button.</summary>
    public void ShowResourceIconPopup(ResourceType type = ResourceType.Wood) => ResourceIconPopup.Create(type, Transform.Position);

    protected override void OnEnabled()
    {
        _save = GameSaveData.Current;
        ShowBadge = _save.StoreScreenHasNewDailyProducts || _save.StoreScreenHasNewRewardedDailyProduct;
        _save.StoreScreenDailyProductsUpdated += OnDailyProductsUpdated;
    }

    protected override void OnDisabled() => _save.StoreScreenDailyProductsUpdated -= OnDailyProductsUpdated;

    private void OnDailyProductsUpdated(ResourceType type, bool hasNew)
    {
        if (type != ResourceType.None && GameSettings.Instance.ShowDailyResourcePopup)
            ShowResourceIconPopup(type);
        ShowBadge = hasNew;
    }
}
