namespace Tidemark.Game;

/// <summary>What a piece for the home costs.</summary>
public sealed class HomePartEconomyDescriptor : BaseHomePartDescriptor
{
    [Authored] private int _price;

    /// <summary>In coins, with a running sale.</summary>
    public int Price => (int)(_price * GameSettings.Instance.GlobalSaleFactor);

    public static HomePartEconomyDescriptor Create(string id, int price = 0) => new() { Id = id, _price = price };
}
