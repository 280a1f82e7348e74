namespace Tidemark.Game;

/// <summary>What a piece for the home costs.</summary>
public sealed class HomePartEconomyDescriptor : BaseHomePartDescriptor
{
    [Authored] private int _price;

    /// <summary>The price in coins, including a running sale.</summary>
    public int Price => (int)(_price * GameSettings.Instance.GlobalSaleFactor);

    public static HomePartEconomyDescriptor Create(string id, int price = 0) => new() { Id = id, _price = price };
}
