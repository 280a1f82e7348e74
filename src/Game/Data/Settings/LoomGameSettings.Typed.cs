namespace Tidemark.Game;

/// <summary>The settings as an object of the game's own class <typeparamref name="T"/>.</summary>
public abstract class LoomGameSettings<T> : LoomGameSettings where T : LoomGameSettings<T>, new()
{
    /// <summary>Without settings files all values are the defaults.</summary>
    public static new T Instance => World.Current.State<Holder>().Value;

    /// <summary>Null without settings files.</summary>
    public static new T? NullableInstance => World.Current.Content.FindSettings<T>() is null ? null : Instance;

    private sealed class Holder
    {
        public T Value { get; } = World.Current.Content.CopySettings<T>() ?? new T();
    }
}
