namespace Tidemark.Game;

/// <summary>Hands out the signs over fish that the player cannot catch yet.</summary>
public sealed class FishLockFactory : Factory<FishLockFactory, FishLock>;
