namespace Tidemark.Game;

/// <summary>The trader in equipment: he buys old pieces and sells new ones.</summary>
public sealed class ItemsShopScreen : PopupScreen<ItemsShopScreen, object?, object>, IGameplayScreen
{
    [Authored] private List<ItemsShopTab> _tabButtons = [];
    [Authored] private List<ItemsShopPage> _pages = [];

    private ItemsShopType _itemsShopType = ItemsShopType.None;

    /// <summary>The page that is seen.</summary>
    public ItemsShopType ItemsShopType
    {
        get => _itemsShopType;
        set
        {
            if (_itemsShopType == value)
                return;
            _itemsShopType = value;
            foreach (var page in _pages)
                ShowPage(page, page.GetShopType() == value);
        }
    }

    public void Close() => Close(null);

    public void TabButton(ItemsShopType type)
    {
        ItemsShopType = type;
        foreach (var tab in _tabButtons)
            tab.SetActiveLook(tab.Type == type);
    }

    protected override void OnCreated()
    {
        foreach (var tab in _tabButtons)
            tab.TabWasPressed += TabButton;
    }

    protected override void OnLoaded(object? parameters)
    {
        TabButton(ItemsShopType.Sell);
        base.OnLoaded(parameters);
    }

    private static void ShowPage(ItemsShopPage page, bool isShown)
    {
        page.SceneObject.SetActive(isShown);
        if (isShown)
            page.Initialize();
        else
            page.ResetPage();
    }
}
