namespace Tidemark.Game.Rook;

/// <summary>A class of which one object exists, created when it is first used.</summary>
public abstract class Singleton<T> where T : Singleton<T>
{
    private static readonly Lock Gate = new();

    public static T Instance
    {
        get
        {
            lock (Gate)
                return World.Current.State<Holder>().Value ??= (T)Activator.CreateInstance(typeof(T), nonPublic: true)!;
        }
    }

    private sealed class Holder
    {
        public T? Value { get; set; }
    }
}
