namespace Tidemark.Game;

// What the store has today.
public sealed partial class StoreScreen
{
    [Authored] private CardShelf _bundles = null!;
    [Authored] private CardShelf _offers = null!;
    [Authored] private CardShelf _specialOffers = null!;
    [Authored] private List<StoreScreenBundle> _bundleTemplates = [];       // by IAPStoreColorType
    [Authored] private SceneObject _gemPacks = null!;
    [Authored] private List<Transform> _gemPackSlots = [];
    [Authored] private ProductHeap _moneyGroup = null!;
    [Authored] private ProductHeap _gemGroup = null!;
    [Authored] private ProductHeap _scrollGroup = null!;
    [Authored] private ProductHeap _specialOfferGroup = null!;
    [Authored] private SceneObject _clubByPacks = null!;            // where there would be a gap without offers
    [Authored] private SceneObject _clubByTickets = null!;

    private static GameSaveData Save => GameSaveData.Current;
    private static GameSettings Settings => GameSettings.Instance;

    /// <summary>Makes the card of a pack in its colour.</summary>
    internal static StoreScreenBundle CreateBundle(
        IReadOnlyList<StoreScreenBundle> templates, IAPStoreBundleSettings bundle, Transform parent, string source, Action<bool>? callback, float flareDelay, string placement)
    {
        var color = (int)bundle.ColorType;
        var card = World.Current.Instantiate(templates[color >= 0 && color < templates.Count ? color : 0], parent);
        card.Initialize(bundle, source, callback, flareDelay, placement);
        return card;
    }

    private void GenerateContent(string source)
    {
        var store = Settings.IAPStoreSettings;
        var bundles = store.Bundles.Where(IsOnSale).ToList();
        _bundles.Fill(bundles.Count, (index, parent) => CreateBundle(bundles[index], parent, source, 0));
        ShowClub(isByPacks: FillOffers() == 0 && bundles.Count > 0);
        FillGemPacks(source);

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

    /// <summary>Each is there from the start of one mission to that of another.</summary>
    private void FillGemPacks(string source)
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
            CreateBundle(bundle, _gemPackSlots[i], source, 1);
            hasAny = true;
        }
        _gemPacks.SetActive(hasAny);
    }

    /// <summary>The newest offer that the player has met stands first.</summary>
    private int FillOffers()
    {
        var shown = Save.SpecialOffersWereShown;
        var ids = shown.Reverse().ToList();
        if (ids.Count > 0 && !ids.Contains(Settings.IapSettings.DefaultOffer))
            ids.Add(Settings.IapSettings.DefaultOffer);
        var offers = ids.Where(id => !Settings.IapSettings.IsOfferDisabledInScreen(id)).Select(Settings.IAPStoreSettings.GetOfferResourcesSettings).OfType<IAPResourceOfferSettings>().ToList();
        _offers.Fill(offers.Count, (index, parent) => ResourceOfferScreenButton.Create(offers[index], parent, "StoreScreen", isStore: true));
        return offers.Count;
    }

    private void ShowClub(bool isByPacks)
    {
        _clubByPacks.SetActive(isByPacks);
        _clubByTickets.SetActive(!isByPacks);
        (isByPacks ? _clubByPacks : _clubByTickets).GetComponentInChildren<LoomButton>()!.OnClick += OnVipButtonClick;
    }

    private StoreScreenBundle CreateBundle(IAPStoreBundleSettings bundle, Transform parent, string source, float flareDelay) =>
        CreateBundle(_bundleTemplates, bundle, parent, source, null, flareDelay, "IAPStore");

    private void OnVipButtonClick() => VipStoreScreen.Show(new VipStoreScreen.Parameters("iap_store_button"));
}
