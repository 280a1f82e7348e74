namespace Tidemark.Game;

/// <summary>How often something can be bought.</summary>
public enum ProductType
{
    Consumable = 0,
    /// <summary>Bought once, and then owned for ever.</summary>
    NonConsumable = 1,
    Subscription = 2,
}
