namespace Tidemark.Game;

/// <summary>A component of which there is one at a time.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    /// <summary>Null if there is none. A component on a hidden object may not be found.</summary>
    public static T? Instance => LastFound<T>.Instance;
}
