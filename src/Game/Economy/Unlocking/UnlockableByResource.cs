using Tidemark.Game.Edition;

namespace Tidemark.Game;

/// <summary>Puts a building or a piece of land in place of its placeholder once the site is paid, and gives the player what comes with it.</summary>
public sealed class UnlockableByResource : Component, ILockedBuilding
{
    /// <summary>Counts the pieces of land that were ever paid on this computer. Closed graves and gardens in the desert count as well.</summary>
    private const string LandPreference = "jiesuotudi";

    [Authored] private LimitedResourceReceiverBase? _resourceReceiver;          // if null, the thing is always there
    [Authored] private SceneObject _object = null!;
    [Authored] private SceneObject? _placeholder;
    [Authored] private List<UpgradeType> _upgradesToUnlock = [];
    [Authored(Names = typeof(ProductNames))] private string _blueprintToUnlock = "";
    [Authored] private Transform? _purchaseMessageAnchor;                       // where the message stands; if null, above the site's pad
    [Authored] private MessageHandler? _messageHandler;                         // the message after the purchase; if null, the site's own. Land has none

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

    /// <summary>Shows the thing that was bought, and gives the player what comes with it. Doing so again changes nothing.</summary>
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
        // The celebration begins first: the message below waits for its end.
        Purchase();
        if (_messageHandler is null)
        {
            var count = World.Preferences.GetInt(LandPreference) + 1;
            // The preferences reach the disk later, at a quiet moment: writing the file now would make the rising land stutter.
            World.Preferences.Set(LandPreference, count);
            MyGameTj.self_InGame("land", count.ToString(System.Globalization.CultureInfo.InvariantCulture));
        }
        else if (_messageHandler.Anchor is not null && !_messageHandler.IsTaskOwner)
        {
            _messageHandler.ShowMassage();
        }
    }

    // The shape of new land takes a while to compute, so this begins when the hero comes to pay. It begins anew if other land rises before all is paid.
    private void OnPayment(ResourceType type) => PrepareLand();

    private void PrepareLand() => _object.GetComponent<Land>()?.Prepare();

    private void OnEmpty() => SetActive(false);
}
