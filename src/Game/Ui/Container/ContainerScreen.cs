namespace Tidemark.Game;

/// <summary>Moves goods between the backpack and the player's chest.</summary>
public sealed class ContainerScreen : PopupScreen<ContainerScreen, object?, object>, IGameplayScreen
{
    [Authored] private List<ContainerTab> _tabButtons = [];
    [Authored] private List<ContainerPage> _pages = [];
    [Authored] private LocalizedTextModule? _moveButtonTextModule;

    private ContainerPageType _containerPageType = ContainerPageType.None;

    public ContainerPageType ContainerPageType
    {
        get => _containerPageType;
        set
        {
            if (_containerPageType == value)
                return;
            _containerPageType = value;
            foreach (var page in _pages)
            {
                page.SceneObject.SetActive(page.ContainerType == value);
                if (page.ContainerType == value)
                    page.InitializePage();
            }
            if (value != ContainerPageType.None && LocalizationDynamicKeys.Instance is { } keys)
                _moveButtonTextModule?.Key = value == ContainerPageType.Inventory ? keys.MoveToContainerKey : keys.MoveToInventroyKey;
        }
    }

    public void Close() => Close(null);

    protected override void OnLoaded(object? parameters)
    {
        foreach (var tab in _tabButtons)
            tab.TabWasPressed += TabButton;
        TabButton(ContainerPageType.Inventory);
        base.OnLoaded(parameters);
    }

    private void TabButton(ContainerPageType type)
    {
        ContainerPageType = type;
        foreach (var tab in _tabButtons)
            tab.ActiveState(tab.Type == type);
    }
}
