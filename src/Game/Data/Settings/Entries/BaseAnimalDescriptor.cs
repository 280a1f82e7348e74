namespace Tidemark.Game;

/// <summary>How the animals of a kind move, and how much health they have.</summary>
public abstract class BaseAnimalDescriptor<T>
{
    [field: Authored] public T Type { get; private set; } = default!;
    [field: Authored] public float WalkingSpeed { get; private set; }
    [field: Authored] public float RuningSpeed { get; private set; }

    /// <summary>How far away the goal of a stroll may be, in metres.</summary>
    [field: Authored] public float ArealRadius { get; private set; }

    [field: Authored] public float Health { get; private set; }
}
