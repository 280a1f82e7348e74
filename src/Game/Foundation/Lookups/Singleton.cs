namespace Tidemark.Game;

/// <summary>
/// A component of which there is only one at a time. It is found in the loaded scenes when it is first needed, and remembered until it is
/// destroyed, even while it is switched off.
/// </summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    /// <summary>The component; null if no loaded scene has one.</summary>
    public static T? Instance => LastFound<T>.Instance;
}
