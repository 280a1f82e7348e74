namespace Tidemark.Game;

/// <summary>The library: gets more out of the gem mines, in three ways for each gem.</summary>
public sealed class GemsMineUpgradeScreen : PopupScreen<GemsMineUpgradeScreen, object?, object>, IGameplayScreen
{
    private static readonly UpgradeMineType[] Tracks = [UpgradeMineType.Production, UpgradeMineType.Speed, UpgradeMineType.Capacity];

    [Authored] private Image _icon = null!;
    [Authored] private List<GemsMineUpgradeTab> _tabButtons = [];
    [Authored] private List<GemsMineUpgradeView> _views = [];           // the first three show the upgrades of a mine, in the order of UpgradeMineType
    [Authored] private List<MineUpgradeContainer> _containers = [];

    /// <summary>The gem that is shown.</summary>
    public ResourceType GemsMineUpgradeType { get; private set; } = ResourceType.None;

    public void Close() => Close(null);

    public void TabButton(ResourceType gem)
    {
        if (GemsMineUpgradeType != gem)
        {
            GemsMineUpgradeType = gem;
            UpdatePage();
        }
        foreach (var tab in _tabButtons)
            tab.ActiveState(tab.Type == gem);
    }

    protected override void OnCreated()
    {
        foreach (var tab in _tabButtons)
            tab.TabWasPressed += TabButton;
        foreach (var view in _views)
        {
            view.CloseScreen += Close;
            view.Purchased += OnPurchased;
        }
    }

    protected override void OnLoaded(object? parameters)
    {
        base.OnLoaded(parameters);
        TabButton(ResourceType.Crystal);
        // The screen begins with the first gem whose mine is at work. If there is none, it stays at the crystal.
        if (_tabButtons.Find(static tab => GameSaveData.Current.IsSpecialResourceMineActive(tab.MineId)) is { } first)
            TabButton(first.Type);
    }

    private void UpdatePage()
    {
        _icon.Sprite = _containers.Find(container => container.Type == GemsMineUpgradeType)?.Icon;
        if (GameSettings.Instance.GetSpecialMineSettings(GemsMineUpgradeType) is not { } mine)
        {
            Close();
            return;
        }
        for (var i = 0; i < Math.Min(_views.Count, Tracks.Length); i++)
            _views[i].Initialize(mine, Tracks[i]);
    }

    // All upgrades are paid with the same scrolls, so after a purchase the player may lack them for the others.
    private void OnPurchased(GemsMineUpgradeView bought)
    {
        foreach (var view in _views)
            view.UpdatePrice();
        _icon.Transform.LocalScale = System.Numerics.Vector3.One;
        _icon.Transform.DOBounceSimple(1.15f, 0.3f).SetUnscaled();
    }
}
