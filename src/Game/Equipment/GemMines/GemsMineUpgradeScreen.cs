namespace Tidemark.Game;

/// <summary>The library, where the player improves the gem mines.</summary>
public sealed class GemsMineUpgradeScreen : PopupScreen<GemsMineUpgradeScreen, object?, object>, IGameplayScreen
{
    private static readonly UpgradeMineType[] Tracks = [UpgradeMineType.Production, UpgradeMineType.Speed, UpgradeMineType.Capacity];

    [Authored] private Image _icon = null!;
    [Authored] private List<GemsMineUpgradeTab> _tabButtons = [];
    [Authored] private List<GemsMineUpgradeView> _views = [];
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
        // The screen begins with a gem whose mine is at work, if there is one.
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

    // The scrolls that are left may be too few for the other upgrades.
    private void OnPurchased(GemsMineUpgradeView bought)
    {
        foreach (var view in _views)
            view.UpdatePrice();
        _icon.Transform.LocalScale = System.Numerics.Vector3.One;
        _icon.Transform.DOBounceSimple(1.15f, 0.3f).SetUnscaled();
    }
}
