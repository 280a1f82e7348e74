namespace Tidemark.Game;

/// <summary>
/// A component of which there is only one at a time. It is found when it is first needed, if its object is active then, and remembered until
/// it is destroyed, even while it is switched off.
/// </summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    /// <summary>The component; null if no active object of the loaded scenes has one.</summary>
    public static T? Instance => LastFound<T>.Instance;
}
