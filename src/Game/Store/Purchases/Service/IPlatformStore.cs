namespace Tidemark.Game;

/// <summary>The store of the device. It reports on the main thread, at any time, and may report a purchase more than once.</summary>
public interface IPlatformStore
{
    bool CanRestore { get; }

    /// <summary>Tells the listener of the products, and then of purchases that were left open.</summary>
    void Initialize(EngineIapConfig config, IPlatformStoreListener listener);

    void Purchase(StoreProduct product);

    /// <summary>Finds out again what the player owns for ever. The store reports these purchases anew, or sets <see cref="StoreProduct.IsOwned"/>.</summary>
    /// <param name="answered">Called after the last report. The value is false if something went wrong.</param>
    void Restore(Action<bool> answered);
}
