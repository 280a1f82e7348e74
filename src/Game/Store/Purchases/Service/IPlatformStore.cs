namespace Tidemark.Game;

/// <summary>Where the device sells things for money. It reports on the main thread, whenever it likes and as often as it likes.</summary>
public interface IPlatformStore
{
    bool CanRestore { get; }

    /// <summary>Looks the products up. Then the listener hears of them, and of purchases that an earlier run has left open.</summary>
    void Initialize(EngineIapConfig config, IPlatformStoreListener listener);

    void Purchase(StoreProduct product);

    /// <summary>Reports again what can only be bought once.</summary>
    /// <param name="answered">Hears whether it went well, after the last report.</param>
    void Restore(Action<bool> answered);
}
