namespace Tidemark.Game;

/// <summary>What the settings know of one piece for the home.</summary>
public abstract class BaseHomePartDescriptor
{
    [field: Authored] public string Id { get; protected set; } = "";
}
