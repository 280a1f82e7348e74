namespace Tidemark.Game;

/// <summary>The purchases of the game.</summary>
public sealed class IapService
{
    /// <summary>A purchase has ended in whatever way.</summary>
    public event Action<PurchaseProductResult>? PurchaseProductComplete;

    public static IapService Instance => World.Current.State<IapService>();

    internal void Complete(PurchaseProductResult result) => PurchaseProductComplete?.Invoke(result);
}
