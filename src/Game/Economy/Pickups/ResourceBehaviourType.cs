namespace Tidemark.Game;

/// <summary>How a pickup enters the world and leaves it.</summary>
[Flags]
public enum ResourceBehaviourType
{
    /// <summary>Jumps out, can be taken, follows the hero after a while, and waits for him where he has no room.</summary>
    Default = 0,
    /// <summary>Lies still from the start.</summary>
    Static = 2,
    /// <summary>Never vanishes by itself.</summary>
    DontDestroy = 4,
    /// <summary>Cannot be taken until the code that made the pickup allows it.</summary>
    DontCollect = 8,
    /// <summary>Shines and counts five times.</summary>
    Golden = 16,
    /// <summary>Is taken even by a full backpack.</summary>
    DontWaste = 32,
    /// <summary>Moves by the second behaviour of its prefab, if that has one. So a fish swims instead of jumping out.</summary>
    AlternativeBehavior = 64,
    DownScaled = 128,
    /// <summary>Is not lost while all of it fits into the backpack: the hero gets it even if he has walked on.</summary>
    DontWasteAvailablePlace = 256,
    /// <summary>
    /// Goods that the player has earned: they fly to him while he has room, and never vanish by themselves. The save keeps them until he takes
    /// them, and they follow him from level to level.
    /// </summary>
    Owed = 512 | DontDestroy | DontWasteAvailablePlace,
    /// <summary>Comes down beside the hero, even when his shot has hit far away from him.</summary>
    ToHero = 1024,
    /// <summary>Thrown away by the player: lies there until he comes back for it.</summary>
    ThrownAway = 2048 | DontDestroy,
    /// <summary>Knocked loose by a worker: if he leaves it lying, it goes to the hero after a while, or vanishes if the hero is far away or has no room.</summary>
    ByWorker = 4096,
}
