using System.Globalization;

namespace Tidemark.Game;

/// <summary>Shows what the player still has to pay for a level stone. Until it is paid, the level of the islands does not rise.</summary>
public sealed class LevelProgressLock : DeferredBehaviour
{
    private const string PurchaseSuffix = "Purchase";
    private const float FocusTime = 1;                      // seconds

    [Authored] private Image _icon = null!;
    [Authored] private Text _priceText = null!;
    [Authored] private LoomButton _button = null!;

    private GameSaveData _save = null!;
    private GameSettings.ResourceSet? _price;
    private string _receiverStorageId = "";

    /// <summary>The price of the level stone that locks the level now; null if no stone does.</summary>
    public GameSettings.ResourceSet? GetPrice() =>
        string.IsNullOrEmpty(_save.LockXPProduct) ? null : GameSettings.Instance.GetProductPrice(_save.LockXPProduct).FirstOrDefault();

    protected override void DeferredAwake()
    {
        _button.OnClick += OnButtonClick;
        _save = GameSaveData.Current;
        _save.XPUpdated += OnXPUpdated;
        Updated();
    }

    protected override void DeferredOnDestroy()
    {
        _save.XPUpdated -= OnXPUpdated;
        FollowStorage("");
    }

    // The event also comes when a level stone begins or ceases to lock the level.
    private void OnXPUpdated(int xp, int previousLevel, int level, System.Numerics.Vector3? source) => Updated();

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (type == _price?.Type)
            UpdatePriceCounter();
    }

    private void Updated()
    {
        FollowStorage(string.IsNullOrEmpty(_save.LockXPProduct) ? "" : _save.LockXPProduct + PurchaseSuffix);
        _price = _save.XPLocked ? GetPrice() : null;
        SceneObject.SetActive(_price is not null);
        if (_price is null)
            return;
        _icon.Sprite = GameSettings.Instance.GetResourceIcon(_price.Type);
        UpdatePriceCounter();
    }

    private void UpdatePriceCounter() =>
        _priceText.Value = Math.Max(0, _price!.Count - _save.GetResource(_receiverStorageId, _price.Type)).ToString(CultureInfo.CurrentCulture);

    private void FollowStorage(string id)
    {
        if (id == _receiverStorageId)
            return;
        if (_receiverStorageId.Length > 0)
            _save.UnsubscribeResourceUpdatedEvent(_receiverStorageId, OnResourceUpdated);
        _receiverStorageId = id;
        if (id.Length > 0)
            _save.SubscribeResourceUpdatedEvent(id, OnResourceUpdated);
    }

    private void OnButtonClick()
    {
        if (Location.Instance?.PlayerCharacter is { } hero
            && Helpers.GetNearestValid(hero.Transform, World.FindAll<SpecialResourceMine>(), mine => mine.ResourceType == _price?.Type) is { } nearest)
        {
            GameplayCamera.Instance?.FocusTarget(this, nearest.Transform, 0, FocusTime, isAsked: true);
        }
    }
}
