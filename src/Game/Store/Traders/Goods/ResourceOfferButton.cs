using System.Numerics;

namespace Tidemark.Game;

/// <summary>Offers goods beside a storage.</summary>
public sealed class ResourceOfferButton : GoodsOfferButton
{
    private const int UsualAmount = 30;

    private OfferCallbackHandler? _handler;
    private Transform? _anchor;
    private UpgradeType _upgradeType = UpgradeType.None;
    private ResourceLevelContainer? _levels;
    private int _offerAmount;

    protected override string TicketPlacement => "ResourceOffer";

    /// <param name="handler">Gives the goods; without it they drop below the button.</param>
    /// <param name="anchor">The place in the level over which the button hovers.</param>
    /// <param name="upgradeType">The upgrade whose level decides the amount. With None, the amount grows each time the player takes the offer.</param>
    public static ResourceOfferButton Create(OfferCallbackHandler? handler, ResourceType type, Transform anchor, UpgradeType upgradeType)
    {
        var button = (ResourceOfferButton)ResourceOfferButtonFactory.Instance.Create();
        (button._handler, button._anchor, button._upgradeType) = (handler, anchor, upgradeType);
        button.Initialize(type);
        button.FollowLevel();
        button.Hover(anchor);
        return button;
    }

    public override void HideAndDestroy()
    {
        // A button on its way out must not show what the next offer gives.
        LeaveLevel();
        base.HideAndDestroy();
    }

    protected override void OnTaken()
    {
        var save = GameSaveData.Current;
        if (_handler is not null)
            _handler.GiveOffer(_offerAmount);
        else
            Resource.CreateSet(ResourceType, _anchor.IsAlive() ? _anchor.Position : Vector3.Zero, _offerAmount, ResourceBehaviourType.Owed | ResourceBehaviourType.DontWaste, "resource_offer");
        save.SetLastResourceOfferTime(ResourceType, World.Clock.UtcNow);
        save.ResourceOffer.IncreaseLevelIndex(ResourceType);
    }

    protected override void OnDisabled() => LeaveLevel();

    private void FollowLevel()
    {
        LeaveLevel();
        if (_upgradeType != UpgradeType.None)
        {
            OnLevelChanged(Math.Max(0, GameSaveData.Current.GetLevel(_upgradeType) - 1));
            return;
        }
        _levels = GameSaveData.Current.ResourceOffer;
        _levels.SubscribeLevelChanged(ResourceType, OnLevelChanged);
    }

    private void LeaveLevel()
    {
        _levels?.UnsubscribeLevelChanged(ResourceType, OnLevelChanged);
        _levels = null;
    }

    private void OnLevelChanged(int level)
    {
        _offerAmount = GameSettings.Instance.GetResourceOfferConfig(ResourceType)?.GetResourceOfferAmount(level) ?? UsualAmount;
        ShowAmount(_offerAmount);
    }
}
