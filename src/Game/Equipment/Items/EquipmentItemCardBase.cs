namespace Tidemark.Game;

/// <summary>A card that shows one piece of equipment, or an empty place. If the piece changes, the card must be initialised again to show it.</summary>
public abstract class EquipmentItemCardBase : Component
{
    [Authored] private SceneObject? _newBadge;
    [Authored] private bool _showNewBadge = true;

    private EquipmentItem? _item;

    public event Action<EquipmentItemCardBase>? Pressed;

    public EquipmentItem? Item
    {
        get => _item;
        set
        {
            _item = value;
            Look.SetFrame(value is not null);
        }
    }

    public bool IsEmpty => _item is null;

    /// <summary>Whether the card has the dot of a new piece.</summary>
    public bool IsMarkedNew => _newBadge is { IsActive: true };

    public string ItemID => _item?.ID ?? "";
    public Guid ItemKey => _item?.Key ?? Guid.Empty;
    public bool IsSelected { get => Look.IsSelected; set => Look.IsSelected = value; }
    public Box RectTransform => field ??= SceneObject.GetRequiredComponent<Box>();

    private ItemCardLook Look => field ??= SceneObject.GetRequiredComponent<ItemCardLook>();
    private LoomButton Button => field ??= SceneObject.GetRequiredComponent<LoomButton>();

    public static void DeselectEquipmentItemCard(EquipmentItemCardBase? card) => card?.IsSelected = false;

    /// <param name="item">Null for an empty place.</param>
    public virtual void Initialize(EquipmentItem? item)
    {
        _item = item;
        Look.Show(item);
        Button.Enabled = item is not null;
        _newBadge?.SetActive(_showNewBadge && item is { IsNew: true });
    }

    /// <summary>Takes away the dot of a new piece.</summary>
    public void MarkedSeen() => _newBadge?.SetActive(false);

    protected override void OnCreated() => Button.OnClick += () => Pressed?.Invoke(this);
}
