namespace Tidemark.Game;

/// <summary>A product that tells when it returns to its factory.</summary>
public abstract class BaseFactoryProduct<T> : BaseFactoryProduct where T : BaseFactoryProduct<T>
{
    /// <summary>Listeners must forget the product then, as it may be handed out again.</summary>
    public event Action<T>? ReturnedToFactory;

    public event Action<T>? Unloaded;

    private protected override void AnnounceReturn() => ReturnedToFactory?.Invoke((T)this);
    private protected override void AnnounceUnload() => Unloaded?.Invoke((T)this);
}
