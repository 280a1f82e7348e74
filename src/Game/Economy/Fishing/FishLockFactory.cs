namespace Tidemark.Game;

/// <summary>Hands out the locks over fish.</summary>
public sealed class FishLockFactory : Factory<FishLockFactory, FishLock>;
