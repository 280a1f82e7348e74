namespace Tidemark.Game;

/// <summary>The player's money. Each index is a <see cref="Currency"/>.</summary>
public interface IWallet
{
    int GetCurrency(int index);

    /// <returns>The new amount.</returns>
    int ChangeCurrency(int index, int difference, string placement);
}
