namespace Tidemark.Game;

/// <summary>A product that tells when it goes. <typeparamref name="T"/> is the base class of its family.</summary>
public abstract class BaseFactoryProduct<T> : BaseFactoryProduct where T : BaseFactoryProduct<T>
{
    /// <summary>It went back: drop your reference.</summary>
    public event Action<T>? ReturnedToFactory;

    public event Action<T>? Unloaded;

    private protected override void AnnounceReturn() => ReturnedToFactory?.Invoke((T)this);
    private protected override void AnnounceUnload() => Unloaded?.Invoke((T)this);
}
