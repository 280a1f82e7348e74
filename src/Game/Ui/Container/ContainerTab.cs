using System.Globalization;

namespace Tidemark.Game;

/// <summary>Chooses a page of the container screen, and tells how full its storage is.</summary>
public sealed class ContainerTab : Component
{
    [Authored] private ContainerPageType _type = ContainerPageType.None;
    [Authored] private Graphic _back = null!;
    [Authored] private Graphic? _lightBack;
    [Authored] private Button _button = null!;
    [Authored] private Text _counter = null!;
    [Authored] private Color _backColor = Color.White;
    [Authored] private Color _lightBackColor = Color.White;
    [Authored] private Color _activeBackColor = Color.White;
    [Authored] private Color _activeLightBackColor = Color.White;
    [Authored] private Color _counterTextColor = Color.White;
    [Authored] private Color _activeCounterTextColor = Color.White;

    public event Action<ContainerPageType>? TabWasPressed;

    public ContainerPageType Type => _type;
    public string StorageName => _type.ToStorageName();
    public Button Button => _button;

    private ResourceStorageContainer Storage => GameSaveData.Current.GetStorage(StorageName);

    public void ActiveState(bool active)
    {
        _back.Color = active ? _activeBackColor : _backColor;
        _lightBack?.Color = active ? _activeLightBackColor : _lightBackColor;
        _counter.Color = active ? _activeCounterTextColor : _counterTextColor;
    }

    protected override void OnCreated() => _button.Clicked += () =>
    {
        TabWasPressed?.Invoke(_type);
        ActiveState(true);
    };

    protected override void OnEnabled()
    {
        Storage.ResourceUpdated += OnResourceUpdated;
        Storage.StorageLimitUpdated += OnLimitUpdated;
        ShowAmount();
    }

    protected override void OnDisabled()
    {
        Storage.ResourceUpdated -= OnResourceUpdated;
        Storage.StorageLimitUpdated -= OnLimitUpdated;
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement) => ShowAmount();
    private void OnLimitUpdated(int limit) => ShowAmount();
    private void ShowAmount() => _counter.Value = string.Create(CultureInfo.InvariantCulture, $"{Storage.ResourcesTotal} / {Storage.ResourcesLimit}");
}
