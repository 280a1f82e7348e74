namespace Tidemark.Game;

/// <summary>
/// A component that exists once at a time. It is found in the loaded scenes when first asked for, and remembered until it is
/// destroyed, also while it is switched off.
/// </summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    /// <summary>None while no loaded scene has one.</summary>
    public static T? Instance => LastFound<T>.Instance;
}
