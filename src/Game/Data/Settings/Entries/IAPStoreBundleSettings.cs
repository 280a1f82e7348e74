namespace Tidemark.Game;

/// <summary>A bundle of the store.</summary>
public sealed class IAPStoreBundleSettings
{
    [field: Authored(Names = typeof(TextNames))] public string CaptionKey { get; private set; } = "";
    [field: Authored] public IAPStoreBundleType BundleType { get; private set; } = IAPStoreBundleType.None;
    [field: Authored] public IAPStoreColorType ColorType { get; private set; }
    [field: Authored] public List<StoreScreenRewardSettings> Rewards { get; private set; } = [];

    /// <summary>Whether the bundle's screen opens by itself when its trader first appears.</summary>
    [field: Authored] public bool ShowOnEnable { get; private set; }
    [field: Authored] public float ShowOnEnableDelay { get; private set; } = 2;      // seconds

    /// <summary>The discount in percent.</summary>
    [field: Authored] public int SaleValue { get; private set; }

    /// <summary>How many videos the player must watch for the bundle.</summary>
    [field: Authored] public int NeedVideoTimes { get; private set; }
}
