namespace Tidemark.Game;

/// <summary>The places on the hero that hold an item. Saved by name.</summary>
public enum EquipmentItemType
{
    None = -1,
    Helmet = 0,
    Armor = 1,
    Shield = 2,
    Weapon = 3,
    Cape = 4,
    Artifact = 5,
    Bag = 6,
    Pet = 7,
    Count = 8,
}
