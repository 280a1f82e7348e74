namespace Tidemark.Game;

/// <summary>A row of the gem exchange.</summary>
public sealed class ExchangeElement : BaseExchangeElement
{
    public void Initialize(GemsExchangeRate rate) => Initialize(rate.TypeFrom, rate.TypeTo, rate.Price, "gems_exchange_screen");
}
