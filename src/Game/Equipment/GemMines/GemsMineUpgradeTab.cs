namespace Tidemark.Game;

/// <summary>The tab of one gem.</summary>
public sealed class GemsMineUpgradeTab : Component
{
    [Authored] private Image _icon = null!;
    [Authored] private SceneObject _lightBack = null!;          // seen while the tab is chosen
    [Authored] private LoomButton _button = null!;

    public event Action<ResourceType>? TabWasPressed;

    [field: Authored] public ResourceType Type { get; private set; } = ResourceType.None;

    /// <summary>The id under which the save knows the mine.</summary>
    public string MineId => $"{Type}Mine";

    public void ActiveState(bool isActive) => _lightBack.SetActive(isActive);

    protected override void OnCreated() => _button.OnClick += () => TabWasPressed?.Invoke(Type);
    protected override void OnEnabled() => _icon.Sprite = GameSettings.Instance.GetResourceIcon(Type);
}
