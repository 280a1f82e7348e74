namespace Tidemark.Game;

/// <summary>The colours by which the interface tells items apart.</summary>
public sealed class Palette : ScriptableSingleton<Palette>
{
    [field: Authored] public Color Legendary { get; private set; }
    [field: Authored] public Color LegendaryOutline { get; private set; }
    [field: Authored] public Color Epic { get; private set; }
    [field: Authored] public Color EpicOutline { get; private set; }
    [field: Authored] public Color Rare { get; private set; }
    [field: Authored] public Color RareOutline { get; private set; }
    [field: Authored] public Color Common { get; private set; }
    [field: Authored] public Color CommonOutline { get; private set; }

    /// <summary>The frame of an empty card.</summary>
    [field: Authored] public Color DarkDisabled { get; private set; }

    /// <summary>The frame of a card that holds something.</summary>
    [field: Authored] public Color DarkEnabled { get; private set; }

    [field: Authored] public Color SelectionGreen { get; private set; }

    [field: Authored] public Color TextBeige { get; private set; }

    /// <summary>An item that gives nothing looks common, as its rarity would mean nothing.</summary>
    public static void SetItemRarityColors(Graphic back, Graphic outline, Graphic level, EquipmentItem item)
    {
        var addsNothing = GameSettings.Instance.GetEquipmentItemEconomyDescriptor(item.ID) is { Boosts.Count: 0 };
        SetItemRarityColors(back, outline, level, addsNothing ? ItemRarity.Common : item.Rarity);
    }

    public static void SetItemRarityColors(Graphic back, Graphic outline, Graphic level, ItemRarity rarity)
    {
        if (Instance is not { } palette || !Enum.IsDefined(rarity))
            return;
        var (face, line) = rarity switch
        {
            ItemRarity.Legendary => (palette.Legendary, palette.LegendaryOutline),
            ItemRarity.Epic => (palette.Epic, palette.EpicOutline),
            ItemRarity.Rare => (palette.Rare, palette.RareOutline),
            _ => (palette.Common, palette.CommonOutline),
        };
        back.Color = face;
        outline.Color = level.Color = line;
    }
}
