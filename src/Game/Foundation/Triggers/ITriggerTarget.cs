namespace Tidemark.Game;

/// <summary>An object that areas track while it is inside them.</summary>
public interface ITriggerTarget
{
    /// <summary>Raised when the target or its collider is switched off, as the engine does not report that it leaves the areas.</summary>
    event Action<ITriggerTarget>? Disabled;
}
