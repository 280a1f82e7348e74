namespace Tidemark.Game;

public sealed partial class PurchaseProductButtonModule
{
    /// <summary>What a button that sells a product does now.</summary>
    public enum State
    {
        None = 0,
        /// <summary>The store does not know the product yet.</summary>
        Loading = 1,
        Ready = 2,
        Purchasing = 3,
        Complete = 4,
    }
}
