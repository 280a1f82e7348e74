using System.Numerics;

namespace Tidemark.Game;

/// <summary>All there is to know about an item, with a button for what can be done with it.</summary>
public class ItemInfoControl : Component
{
    private const string ValueText = "<color=#ee7a1c>{0}</color>";

    [Authored] private Graphic _back = null!;
    [Authored] private Graphic _outline = null!;
    [Authored] private Graphic _levelBack = null!;
    [Authored] private Text _level = null!;
    [Authored] private Image _icon = null!;
    [Authored] private LocalizedTextModule _nameText = null!;
    [Authored] private List<BoostDescriptionItem> _boostDescriptionItems = [];
    [Authored] private LocalizedTextModule _actionButtonText = null!;
    [Authored] private LoomButton _actionButton = null!;

    public event Action? ActionButtonPressed;

    /// <param name="actionKey">The text of the button; without one there is no button.</param>
    public void Initialize(EquipmentItem item, string? actionKey) =>
        InternalInit(item, actionKey, GameSettings.Instance.GetEquipmentItemEconomyDescriptor(item.ID));

    public void ShowActionButtonTutorial()
    {
        if (TutorialController.Instance is not { } pointers)
            return;
        pointers.Shade.ShowBindedToRectTransform(_actionButton.Transform, 0);
        pointers.ClickTutorial.ShowBindedToUiObject(_actionButton.Transform, new Vector3(0, -20, 0), 0);
    }

    protected override void OnCreated() => _actionButton.OnClick += Press;

    protected void Press() => ActionButtonPressed?.Invoke();

    protected virtual void InternalInit(EquipmentItem item, string? actionKey, InventoryItemEconomyDescriptor? economy)
    {
        _actionButton.SceneObject.SetActive(!string.IsNullOrWhiteSpace(actionKey));
        _actionButtonText.Key = actionKey ?? "";
        Palette.SetItemRarityColors(_back, _outline, _levelBack, item);
        _nameText.Key = item.ID + "_name_key";
        _level.Value = LocalizationService.Instance.GetLocalizedString("lv_short_key", item.Level);
        _icon.Sprite = GameSettings.Instance.GetInventoryItemSprite(item.ID);
        for (var i = 0; i < _boostDescriptionItems.Count; i++)
            Describe(_boostDescriptionItems[i], item, economy?.Boosts.ElementAtOrDefault(i));
    }

    private static void Describe(BoostDescriptionItem line, EquipmentItem item, GameSettings.Boost? boost)
    {
        var stat = boost is null ? null : GameSettings.Instance.GetBoostTypeDescriptor(boost.Stat);
        line.SceneObject.SetActive(stat is not null);
        if (stat is null)
            return;
        line.Icon.Sprite = stat.Icon;
        line.Description.Key = stat.DescriptionKey;
        line.Description.Formatter = (culture, text) => string.Format(culture, text, string.Format(culture, ValueText, boost!.ToRoundedString(item.Rarity, item.Level)));
    }
}
