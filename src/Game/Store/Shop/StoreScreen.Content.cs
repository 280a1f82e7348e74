namespace Tidemark.Game;

// What the store sells.
public sealed partial class StoreScreen
{
    /// <summary>Tells the statistics that an offer was taken in the store.</summary>
    public const string RewardPlacement = "StoreScreen";

    [Authored] private CardShelf _bundles = null!;
    [Authored] private CardShelf _offers = null!;
    [Authored] private CardShelf _specialOffers = null!;
    [Authored] private List<StoreScreenBundle> _bundleTemplates = [];       // one for each IAPStoreColorType, in its order
    [Authored] private SceneObject _gemPacks = null!;
    [Authored] private List<Transform> _gemPackSlots = [];
    [Authored] private ProductsGroup _moneyGroup = null!;
    [Authored] private ProductsGroup _gemGroup = null!;
    [Authored] private ProductsGroup _scrollGroup = null!;
    [Authored] private ProductsGroup _specialOfferGroup = null!;
    [Authored] private SceneObject _clubByPacks = null!;            // the subscription's card, which stands either beside the packs or beside the tickets
    [Authored] private SceneObject _clubByTickets = null!;

    private readonly List<IAPResourceOfferSettings> _offersToShow = [];

    private static GameSaveData Save => GameSaveData.Current;
    private static GameSettings Settings => GameSettings.Instance;

    internal static StoreScreenBundle CreateBundle(
        IReadOnlyList<StoreScreenBundle> templates, IAPStoreBundleSettings bundle, Transform parent, string source, Action<bool>? callback, float flareDelay, string placement)
    {
        var color = (int)bundle.ColorType;
        var card = World.Current.Instantiate(templates[color >= 0 && color < templates.Count ? color : 0], parent);
        card.Initialize(bundle, source, callback, flareDelay, placement);
        return card;
    }

    private void GenerateContent()
    {
        var (store, source) = (Settings.IAPStoreSettings, _parameters.Source);
        var bundles = store.Bundles.Where(IsOnSale).ToList();
        _bundles.Fill(bundles.Count, (index, parent) => CreateBundle(bundles[index], parent, 0));
        FillOffers();
        ShowClub(isByPacks: _offersToShow.Count == 0 && bundles.Count > 0);
        FillGemPacks();

        var hasCaves = Save.IsDungeonStoreResourceAvailable;
        var later = hasCaves ? 1 : 0;
        _moneyGroup.Fill(store.Coins, source, later + 0.5f);
        _scrollGroup.Fill(hasCaves ? store.Scrolls : [], source, 0.5f);
        _gemGroup.Fill(hasCaves ? store.Golds : [], source, later + 1);
        _specialOffers.Fill(store.SO.Count, (index, parent) => _specialOfferGroup.Make(store.SO, index, source, 0, parent));
        Save.DoStoreScreenHasNoNewDailyProducts();
    }

    private static bool IsOnSale(IAPStoreBundleSettings bundle)
    {
        var (type, store) = (bundle.BundleType, Settings.IapSettings);
        if (type is IAPStoreBundleType.GemsPack or IAPStoreBundleType.GemsPack2 or IAPStoreBundleType.GemsPack3)
            return false;
        var isOpen = Save.IsStoreBundleTypeAvailable(type) || type == IAPStoreBundleType.StarterPackNew && store.ShowStarterPackInStoreImmediately;
        var isGone = Save.IsStoreBundleTypeWasPurchased(type) && (store.IapStorePackOneUseEnable || store.IapStorePackOneUseForced.Contains(type));
        return isOpen && !isGone && !Settings.IsStorePackDisabledInScreen(type) && Save.IsIAPResourceOfferAvailable(type);
    }

    /// <summary>Shows each gem pack from the start of one mission until the start of another.</summary>
    private void FillGemPacks()
    {
        var store = Settings.IapSettings;
        (IAPStoreBundleType Type, string From, string To)[] packs =
        [
            (IAPStoreBundleType.GemsPack, store.GemsStoreBundleAfterMissionStart, store.GemsStoreBundleToMissionStart),
            (IAPStoreBundleType.GemsPack2, store.GemsStoreBundleAfterMissionStart2, store.GemsStoreBundleToMissionStart2),
            (IAPStoreBundleType.GemsPack3, store.GemsStoreBundleAfterMissionStart3, store.GemsStoreBundleToMissionStart3),
        ];
        var hasAny = false;
        for (var i = 0; i < packs.Length; i++)
        {
            var (type, from, to) = packs[i];
            var bundle = Save.WasTutorialStarted(from) && !Save.WasTutorialStarted(to) ? Settings.IAPStoreSettings.GetBundleSettings(type) : null;
            _gemPackSlots[i].SceneObject.SetActive(bundle is not null);
            if (bundle is null)
                continue;
            CreateBundle(bundle, _gemPackSlots[i], 1);
            hasAny = true;
        }
        _gemPacks.SetActive(hasAny);
    }

    /// <summary>Shows the offers that the player has met, the newest first. Once he has met one, the usual offer is shown, too.</summary>
    private void FillOffers()
    {
        var (shown, usual) = (Save.SpecialOffersWereShown, Settings.IapSettings.DefaultOffer);
        foreach (var id in shown.Reverse())
            AddOfferToShow(id);
        if (shown.Count > 0 && !shown.Contains(usual))
            AddOfferToShow(usual);
        _offers.Fill(_offersToShow.Count, (index, parent) => ResourceOfferScreenButton.Create(_offersToShow[index], parent, RewardPlacement, isStore: true));
    }

    private void AddOfferToShow(string offerId)
    {
        if (!Settings.IapSettings.IsOfferDisabledInScreen(offerId) && Settings.IAPStoreSettings.GetOfferResourcesSettings(offerId) is { } offer)
            _offersToShow.Add(offer);
    }

    private void ShowClub(bool isByPacks)
    {
        _clubByPacks.SetActive(isByPacks);
        _clubByTickets.SetActive(!isByPacks);
        (isByPacks ? _clubByPacks : _clubByTickets).GetComponentInChildren<LoomButton>()!.OnClick += OnVipButtonClick;
    }

    private StoreScreenBundle CreateBundle(IAPStoreBundleSettings bundle, Transform parent, float flareDelay) =>
        CreateBundle(_bundleTemplates, bundle, parent, _parameters.Source, null, flareDelay, "IAPStore");

    private void OnVipButtonClick()
    {
        if (!UIScreenLayout.IsOpen<VipStoreScreen>())
            VipStoreScreen.Show(new VipStoreScreen.Parameters("iap_store_button"));
    }
}
