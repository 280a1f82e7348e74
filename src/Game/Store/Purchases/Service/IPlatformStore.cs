namespace Tidemark.Game;

/// <summary>Where the device sells things for money. It reports on the main thread, whenever it likes and as often as it likes.</summary>
public interface IPlatformStore
{
    bool CanRestore { get; }

    /// <summary>Looks the products up, then tells the listener of them and of purchases that an earlier run has left open.</summary>
    void Initialize(EngineIapConfig config, IPlatformStoreListener listener);

    void Purchase(StoreProduct product);

    /// <summary>Finds out again what the player owns for ever. The store reports these purchases anew, or sets <see cref="StoreProduct.IsOwned"/>.</summary>
    /// <param name="answered">Called after the last report, with whether it went well.</param>
    void Restore(Action<bool> answered);
}
