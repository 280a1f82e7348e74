namespace Tidemark.Game;

public sealed partial class StoreScreen
{
    /// <summary>The part of the store that is seen first: coins, gems or scrolls. With any other value the store opens at its top.</summary>
    public enum SnappingResource
    {
        None = 0,
        Coins = 1,
        Gems = 2,
        Scrolls = 3,
        Tickets = 4,
        DailyRewards = 5,
        Offers = 6,
    }
}
