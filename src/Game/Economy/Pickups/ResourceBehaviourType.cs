namespace Tidemark.Game;

/// <summary>How a pickup enters the world and leaves it.</summary>
[Flags]
public enum ResourceBehaviourType
{
    /// <summary>Jumps out and can be taken.</summary>
    Default = 0,
    /// <summary>Lies still from the start.</summary>
    Static = 2,
    /// <summary>Never vanishes by itself.</summary>
    DontDestroy = 4,
    /// <summary>Cannot be taken, such as what a beaten hero has just lost.</summary>
    DontCollect = 8,
    /// <summary>Shines and counts five times.</summary>
    Golden = 16,
    /// <summary>Is taken even by a full backpack.</summary>
    DontWaste = 32,
    /// <summary>Moves by the second behaviour of its prefab, if there is one: a fish swims instead of jumping out.</summary>
    AlternativeBehavior = 64,
    DownScaled = 128,
    /// <summary>Goes even to a hero who has walked on, if all of it fits into his backpack.</summary>
    DontWasteAvailablePlace = 256,
    /// <summary>Goods that the player has earned. The save keeps them until he has them.</summary>
    Owed = 512 | DontDestroy | DontWasteAvailablePlace,
    /// <summary>Comes down beside the hero, as the animal that he has shot may be far away.</summary>
    ToHero = 1024,
    /// <summary>Thrown away by the player: lies there until he takes it back or leaves the level.</summary>
    ThrownAway = 2048 | DontDestroy,
    /// <summary>Knocked loose by a worker, so that it does not wait for the hero.</summary>
    ByWorker = 4096,
}
