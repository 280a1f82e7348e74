namespace Tidemark.Game;

/// <summary>A product that tells when it returns to its factory. <typeparamref name="T"/> is the base class of its family.</summary>
public abstract class BaseFactoryProduct<T> : BaseFactoryProduct where T : BaseFactoryProduct<T>
{
    /// <summary>Raised when the product has returned to its factory. Listeners must forget it then, as it will be handed out again.</summary>
    public event Action<T>? ReturnedToFactory;

    public event Action<T>? Unloaded;

    private protected override void AnnounceReturn() => ReturnedToFactory?.Invoke((T)this);
    private protected override void AnnounceUnload() => Unloaded?.Invoke((T)this);
}
