namespace Tidemark.Game;

/// <summary>What a shop pays for each batch of goods.</summary>
public readonly record struct ShopRate(int Price, int BatchSize = 1, float Factor = 1)
{
    /// <summary>What the shop pays for this number of units, rounded down.</summary>
    public int GetMoney(int units) => (int)Math.Clamp((decimal)units * Price / (BatchSize * (decimal)Factor), 0, int.MaxValue);
}
