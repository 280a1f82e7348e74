namespace Tidemark.Game;

/// <summary>A kind of animal.</summary>
public sealed class AnimalDescriptor
{
    [field: Authored] public AIAnimalType Type { get; private set; }
    [field: Authored] public float WalkingSpeed { get; private set; }
    [field: Authored] public float RuningSpeed { get; private set; }

    /// <summary>How far it strays from its place.</summary>
    [field: Authored] public float ArealRadius { get; private set; }

    [field: Authored] public float Health { get; private set; }
}
