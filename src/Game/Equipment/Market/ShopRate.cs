namespace Tidemark.Game;

/// <summary>What a shop pays for each batch of goods. On the black market the price is divided by the factor.</summary>
public readonly record struct ShopRate(int Price, int BatchSize = 1, float Factor = 1)
{
    /// <summary>The price of these units. It is exact for whole batches; what is left of the last one is rounded down.</summary>
    public int GetMoney(int units) => (int)Math.Clamp((decimal)units * Price / (BatchSize * (decimal)Factor), 0, int.MaxValue);
}
