namespace Tidemark.Game;

/// <summary>A row of the shell exchange.</summary>
public sealed class ExchangeShellElement : BaseExchangeElement
{
    public void Initialize(ShellsExchangeRate rate) => Initialize(rate.TypeFrom, rate.TypeTo, rate.Price, "gems_exchange_shell_screen");
}
