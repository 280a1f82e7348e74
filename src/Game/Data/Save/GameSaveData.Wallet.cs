namespace Tidemark.Game;

public sealed partial class GameSaveData
{
    public int GetMoney() => GetCurrency((int)Currency.Money);
    public void SetMoney(int value, string placement) => SetCurrency((int)Currency.Money, value, placement);
    public int ChangeMoney(int difference, string placement) => ChangeCurrency((int)Currency.Money, difference, placement);

    public int GetTickets() => GetCurrency((int)Currency.Ticket);
    public void SetTickets(int value, string placement) => SetCurrency((int)Currency.Ticket, value, placement);
    public int ChangeTickets(int difference, string placement) => ChangeCurrency((int)Currency.Ticket, difference, placement);
}
