namespace Tidemark.Game;

/// <summary>Something that areas track while it is inside them.</summary>
public interface ITriggerTarget
{
    /// <summary>Raised with the target itself when it goes off: the engine reports no exit then.</summary>
    event Action<ITriggerTarget>? Disabled;
}
