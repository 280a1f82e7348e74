namespace Tidemark.Game;

/// <summary>The player's money, by the numbers of <see cref="Currency"/>. The save record is the wallet of the game.</summary>
public interface IWallet
{
    int GetCurrency(int index);

    /// <returns>The new amount, which never leaves the range of an int.</returns>
    int ChangeCurrency(int index, int difference, string placement);
}
