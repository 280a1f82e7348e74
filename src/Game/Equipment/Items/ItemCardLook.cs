using System.Globalization;

namespace Tidemark.Game;

/// <summary>The picture, colours and level on the card of an item.</summary>
public sealed class ItemCardLook : Component
{
    [Authored] private Image _icon = null!;
    [Authored] private Graphic _rootOutline = null!;            // the frame, also seen without an item
    [Authored] private Graphic _itemBack = null!;
    [Authored] private Graphic _itemOutline = null!;
    [Authored] private Graphic _selectionOutline = null!;
    [Authored] private Graphic _levelBack = null!;
    [Authored] private Text _levelText = null!;

    public bool IsSelected { get => _selectionOutline.Enabled; set => _selectionOutline.Enabled = value; }

    public void SetFrame(bool isFilled)
    {
        if (Palette.Instance is { } palette)
            _rootOutline.Color = isFilled ? palette.DarkEnabled : palette.DarkDisabled;
    }

    public void Show(EquipmentItem? item)
    {
        SetFrame(item is not null);
        IsSelected = false;
        _itemOutline.Enabled = _itemBack.Enabled = _icon.Enabled = item is not null;
        _levelBack.SceneObject.SetActive(item is not null);
        if (item is null)
            return;
        _icon.Sprite = GameSettings.Instance.GetInventoryItemSprite(item.ID);
        Palette.SetItemRarityColors(_itemBack, _itemOutline, _levelBack, item);
        _levelText.Value = item.Level.ToString(CultureInfo.InvariantCulture);
    }
}
