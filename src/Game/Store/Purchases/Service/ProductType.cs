namespace Tidemark.Game;

/// <summary>How often something can be bought.</summary>
public enum ProductType
{
    Consumable = 0,
    /// <summary>Once, and for ever.</summary>
    NonConsumable = 1,
    Subscription = 2,
}
