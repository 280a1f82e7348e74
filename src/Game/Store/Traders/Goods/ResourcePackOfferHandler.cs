using System.Numerics;

namespace Tidemark.Game;

/// <summary>A cart full of one kind of goods. Once emptied, it is away for a while.</summary>
public sealed class ResourcePackOfferHandler : PassingOfferPoint, IResourcePackOfferCallbackHandler
{
    private const string ViewPrefix = "PackOffer_";

    [Authored(IsMain = true)] private ResourceType _resourceType = ResourceType.None;
    [Authored] private int _offerAmount = 10;                       // unless the settings have another amount
    [Authored] private Transform? _spawnPoint;                      // where the goods jump out; null for the cart itself
    [Authored] private EntityId _enityId = null!;
    [Authored] private UIIntTextValue _offerAmountText = null!;
    [Authored] private Group _offerAmountGroup = null!;
    [Authored] private int _viewAnimationTimes = 10;
    [Authored] private float _viewAnimationMaxScale = 1.05f;
    [Authored] private float _viewAnimationMinScale = 0.94f;
    [Authored] private float _viewAnimationTimeDuration = 0.08f;    // seconds

    private GameSaveData _save = null!;
    private bool _isAmountShown = true;

    public string PackOfferID => _enityId.Id;
    public override bool IsAvailable => !IsBlocked && !OfferBlockedRemotely && TimeToShow <= 0;
    public override float TimeToShow => Cooldown.GetTimeLeft(_save.GetLastResourcePackOfferTime(PackOfferID), GameSettings.Instance.ResourcePackOfferCooldown);

    /// <summary>Where the goods jump out.</summary>
    public Vector3 SpawnPoint => (_spawnPoint ?? Transform).Position;

    /// <summary>Whether the settings switch this cart off.</summary>
    public bool OfferBlockedRemotely => GameSettings.Instance is var settings
        && (!settings.ResourcePackOfferEnabled || settings.ResourcePackOfferDisabled.Contains(PackOfferID) || settings.ResourcePackOfferDisalbleTypes.Contains(_resourceType));

    public void GiveOffer()
    {
        var amount = _offerAmount;
        AnalyticsHelper.ResourceOfferWasTaken(amount, _resourceType, PackOfferID, isPack: true);
        _save.ResourcePackOffer.IncreaseLevelIndex(_resourceType);
        ViewBase.LightBounce(_viewAnimationTimes, _viewAnimationMaxScale, _viewAnimationMinScale, 0, _viewAnimationTimeDuration);
        ScatteredReward.Scatter(_resourceType, SpawnPoint, amount, ResourceBehaviourType.Owed | ResourceBehaviourType.DontWaste, "resource_pack_offer", () =>
        {
            if (this.IsAlive() && IsActiveAndEnabled)
                HideCarriage();
        });
    }

    public void ShowCarriage() => ShowTrader();
    public void HideCarriage() => HideTrader();
    public void ShowOfferAmount() => _offerAmountGroup.ShowCanvasGroup(delay: 0.15f, time: 0.15f);
    public void HideOfferAmount() => _offerAmountGroup.HideCanvasGroup(time: 0.15f);

    protected override IHoveringButton CreateButton() => ResourcePackOfferButton.Create(this, _resourceType, _offerAmount, Anchor);

    // The button over the cart shows the amount, too, so the cart shows it only while the button is not seen.
    protected override void OnUpdate()
    {
        var isShown = IsHere && IsAvailable && !IsButtonSeen;
        if (isShown == _isAmountShown)
            return;
        _isAmountShown = isShown;
        if (isShown)
            ShowOfferAmount();
        else
            HideOfferAmount();
    }

    protected override void OnCreated()
    {
        foreach (var load in ViewBase.Children)
        {
            if (load.Name.StartsWith(ViewPrefix, StringComparison.Ordinal))
                load.SceneObject.SetActive(load.Name == ViewPrefix + _resourceType);
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _save = GameSaveData.Current;
        _save.LastResourcePackOfferTimeWasChanged += UpdateButtonState;
        _save.ResourcePackOffer.SubscribeLevelChanged(_resourceType, OnLevelChanged);
        if (OfferBlockedRemotely)
            Appear(false);
        else
            HideCarriage();
    }

    protected override void OnDisabled()
    {
        _save.LastResourcePackOfferTimeWasChanged -= UpdateButtonState;
        _save.ResourcePackOffer.UnsubscribeLevelChanged(_resourceType, OnLevelChanged);
        base.OnDisabled();
    }

    private void UpdateButtonState(string id)
    {
        if (id == PackOfferID && !IsAvailable)
            HideButton();
    }

    private void OnLevelChanged(int level)
    {
        if (GameSettings.Instance.GetResourcePackOfferConfig(_resourceType)?.GetResourceOfferAmount(level) is { } amount and > 0)
            _offerAmount = amount;
        _offerAmountText.Value = _offerAmount;
    }
}
