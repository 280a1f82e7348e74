namespace Tidemark.Game;

/// <summary>Turns to a page of the item shop.</summary>
public sealed class ItemsShopTab : Component
{
    [Authored(IsMain = true)] private ItemsShopType _type = ItemsShopType.None;
    [Authored] private SceneObject _chosen = null!;
    [Authored] private Text _text = null!;
    [Authored] private Color _textColor = Color.White;
    [Authored] private Color _activeTextColor = Color.White;

    public event Action<ItemsShopType>? TabWasPressed;

    public ItemsShopType Type => _type;
    public LoomButton Button => field ??= SceneObject.GetRequiredComponent<LoomButton>();

    public void SetActiveLook(bool isActive)
    {
        _chosen.SetActive(isActive);
        _text.Color = isActive ? _activeTextColor : _textColor;
    }

    protected override void OnCreated() => Button.OnClick += () => TabWasPressed?.Invoke(_type);
}
