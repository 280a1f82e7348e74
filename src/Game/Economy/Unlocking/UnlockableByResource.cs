using Tidemark.Game.Edition;

namespace Tidemark.Game;

/// <summary>Something that appears when its site is paid, such as a building or a piece of land.</summary>
public sealed class UnlockableByResource : Component, ILockedBuilding
{
    /// <summary>For the statistics: how many pieces of land the player has bought.</summary>
    private const string PurchasesPreference = "jiesuotudi";

    [Authored] private LimitedResourceReceiverBase? _resourceReceiver;          // if null, the thing is there from the start
    [Authored] private SceneObject _object = null!;
    [Authored] private SceneObject? _placeholder;
    [Authored] private List<UpgradeType> _upgradesToUnlock = [];
    [Authored(Names = typeof(ProductNames))] private string _blueprintToUnlock = "";
    [Authored] private Transform? _purchaseMessageAnchor;
    [Authored] private MessageHandler? _messageHandler;                         // tells of the purchase; land has none

    private bool _initialized;

    event Action? ILockedBuilding.Full
    {
        add => _resourceReceiver?.Full += value;
        remove => _resourceReceiver?.Full -= value;
    }

    public LimitedResourceReceiverBase? Receiver => _resourceReceiver;
    public SceneObject Object => _object;
    public string BlueprintToUnlock => _blueprintToUnlock;

    private static GameSaveData Save => GameSaveData.Current;

    /// <summary>Gives the player what he has paid for. A second call changes nothing.</summary>
    public void Purchase()
    {
        if (_resourceReceiver is not null)
        {
            SetActive(true);
            _resourceReceiver.SceneObject.SetActive(false);
            _resourceReceiver.MarkPurchased();
        }
        foreach (var upgrade in _upgradesToUnlock)
            Save.UnlockUpgrade(upgrade);
        if (_blueprintToUnlock.Length > 0)
            Save.PurchaseBlueprintProduct(_blueprintToUnlock);
        if (_resourceReceiver is not null)
            Save.AddProductBoost(_resourceReceiver.ProductId);
    }

    /// <summary>Takes the purchase back, so that the site can be paid again.</summary>
    public void Unpurchase() => _resourceReceiver?.Unpurchase();

    public void SetActive(bool value)
    {
        _object.SetActive(value);
        if (_resourceReceiver is not null && IslandMissionsSet.Instance is { } island)
        {
            foreach (var receiver in island.GetResourceReceiversFrom(_resourceReceiver.LockedProducts))
            {
                if (!receiver.IsFull)
                    receiver.SceneObject.SetActive(value);
            }
        }
        _placeholder?.SetActive(!value);
        World.Find<Ground>()?.NoteChange();
    }

    protected override void OnEnabled()
    {
        if (_initialized)
            return;
        _initialized = true;
        if (_resourceReceiver is null)
        {
            _object.SetActive(true);
            return;
        }
        _messageHandler ??= _resourceReceiver.GetComponent<MessageHandler>();
        _resourceReceiver.Full += OnFull;
        _resourceReceiver.Empty += OnEmpty;
        if (_resourceReceiver.IsFull)
        {
            Purchase();
            return;
        }
        SetActive(false);
        _resourceReceiver.PayerCame += PrepareLand;
        _resourceReceiver.ResourceViewReceived += OnPayment;
        if (_messageHandler is null)
            return;
        _messageHandler.Text = GameSettings.Instance.GetProductPurchaseMessage(_resourceReceiver.ProductId) ?? "";
        _messageHandler.Anchor = _purchaseMessageAnchor ?? _messageHandler.Anchor;
    }

    private void OnFull()
    {
        // The purchase comes first, so that the message waits until its celebration is over.
        Purchase();
        if (_messageHandler is null)
        {
            var count = World.Preferences.GetInt(PurchasesPreference) + 1;
            // Not written to the disk yet, or the rising land would stutter.
            World.Preferences.Set(PurchasesPreference, count);
            MyGameTj.self_InGame("land", count.ToString(System.Globalization.CultureInfo.InvariantCulture));
        }
        else if (_messageHandler.Anchor is not null && !_messageHandler.IsTaskOwner)
        {
            _messageHandler.ShowMassage();
        }
    }

    // The shape of new land takes a while to compute, so this begins while the hero still pays.
    private void OnPayment(ResourceType type) => PrepareLand();

    private void PrepareLand() => _object.GetComponent<Land>()?.Prepare();

    private void OnEmpty() => SetActive(false);
}
