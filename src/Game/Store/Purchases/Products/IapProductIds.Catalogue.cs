namespace Tidemark.Game;

public static partial class IapProductIds
{
    public static IReadOnlyList<string> All { get; } = Array.AsReadOnly(
    [
        NoAds, NoAds2, Coins1, Coins2, Coins3, Coins4, Coins5, Coins6, FactoryPack, WinterPack, DesertPack, SwampPack, StonePack, SakuraPack,
        StarterPackNew, MiddleEarthPack, StoneIslandPack, FoodPack, TreesPack, FarmerPack, MinerPack, MinerPackSale, BreederPack, BreederPackSale,
        GemsPack, GemsPack2, GemsPack3, Tickets, Tickets1, Tickets2, Tickets3, Gold0, Gold1, Gold2, Gold3, Scrolls0, Scrolls1, Scrolls2, Scrolls3,
        Scrolls4, Scrolls5, Scrolls6, VipWeek, VipMonth, VipYear, OceanOffer, OysterOffer, FishSetOffer, SeaOffer, MarineOffer, HuntersPackOffer,
        BuildersPackOffer, PlantersPackOffer, ShinyOffer, JewelryOffer, JuicyOffer, PoisonousOffer, TastyOffer, TastyOfferSale, LiquidOffer,
        ConeOffer, CornOffer, FunnyFarmOffer, FunnyFarmOfferSale, StalagmiteOffer, WinterOffer, Offer1, Offer2, Offer3, Offer4, Offer5, Offer6,
        Offer7, Offer8, Offer9, Offer10, Offer11, Offer12, Offer13, Offer14, Offer15, Offer16, Offer17, Offer18, Offer19, Offer20, Offer21, Offer22,
        Offer23, Offer24, Offer25, Offer26, Offer27, Offer28, Offer29, Offer30, Offer31, Offer32, Offer33, Offer34, Offer35, Offer36, Offer37,
        Offer38, Offer39, Offer40,
    ]);

    /// <summary>The product that ends all adverts.</summary>
    public static string CurrentNoAds => World.Current.State<Choice>().NoAds;

    public static bool IsSubscription(string? productId) => productId is VipWeek or VipMonth or VipYear;

    public static bool IsRemoveAds(string? productId) => productId is NoAds or NoAds2;

    private sealed class Choice
    {
        public string NoAds { get; } = GameSettings.Instance.IapSettings.UseNoAds2 ? NoAds2 : IapProductIds.NoAds;
    }
}
