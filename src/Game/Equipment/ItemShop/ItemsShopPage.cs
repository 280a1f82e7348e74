namespace Tidemark.Game;

/// <summary>A page of cards in the item shop.</summary>
public abstract class ItemsShopPage : Component
{
    [Authored] private Grid _scrollGrid = null!;
    [Authored] private InventoryEquipmentItemCard _cardTemplate = null!;

    /// <summary>The cards by the key of their item.</summary>
    protected Dictionary<Guid, InventoryEquipmentItemCard> Cards { get; } = [];

    /// <summary>Whether the cards are made anew each time the player turns to the page.</summary>
    protected abstract bool ReloadCardsEveryLoad { get; }

    protected static GameSaveData Save => GameSaveData.Current;

    public abstract ItemsShopType GetShopType();

    /// <summary>Called when this page is shown.</summary>
    public virtual void Initialize()
    {
        if (ReloadCardsEveryLoad)
            RemoveCards([.. Cards.Values]);
        foreach (var item in GetItems())
        {
            var card = World.Instantiate(_cardTemplate, _scrollGrid.Transform);
            card.Initialize(item);
            card.Pressed += _ => OnCardPressed(card);
            Cards.Add(item.Key, card);
        }
    }

    /// <summary>Called when another page is shown.</summary>
    public virtual void ResetPage() { }

    /// <summary>The items that still need a card.</summary>
    protected abstract IReadOnlyList<EquipmentItem> GetItems();

    protected abstract void OnCardPressed(InventoryEquipmentItemCard card);

    protected void RemoveCards(IReadOnlyList<InventoryEquipmentItemCard> cards)
    {
        foreach (var card in cards)
        {
            Cards.Remove(card.ItemKey);
            // Switched off at once, so that the grid leaves no gap.
            card.SceneObject.SetActive(false);
            World.Destroy(card.SceneObject);
        }
    }
}
