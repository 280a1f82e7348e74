namespace Tidemark.Game;

// Putting equipment on moves a piece from the list to a slot beside the hero, and taking it off moves it back.
public sealed partial class HeroScreen
{
    private void OpenItemInfo(InventoryEquipmentItemCard card) =>
        OpenInfo(card, LocalizationDynamicKeys.Instance?.EquipKey, EquipItem);

    private void OpenEquipmentInfo(EquipmentItemSlot slot) =>
        OpenInfo(slot, LocalizationDynamicKeys.Instance?.UnEquipKey, _ => UnEquipItem(slot));

    private static void OpenInfo(EquipmentItemCardBase card, string? actionKey, Action<EquipmentItem> action)
    {
        if (card.Item is not { } item || UIScreenLayout.IsOpen<ItemInfoScreen>())
            return;
        TutorialController.Instance?.HideAll();
        World.Current.Ui.Focus.Goal = null;
        card.IsSelected = true;
        ItemInfoScreen.Show(new ItemInfoScreen.Parameters(item, actionKey), Finish, shownCallback: screen => screen.ScreenClosing += _ => EquipmentItemCardBase.DeselectEquipmentItemCard(card));

        void Finish(ItemInfoScreen.Result? result)
        {
            // The wardrobe may have closed meanwhile, and the card with it.
            if (!card.IsAlive())
                return;
            card.MarkedSeen();
            if (result is { IsActionButtonPressed: true })
                action(item);
        }
    }

    private void EquipItem(EquipmentItem item)
    {
        var type = GameSettings.Instance.GetEquipmentItemEconomyDescriptor(item.ID)?.Type ?? EquipmentItemType.None;
        if (_currentEquipment.Find(slot => slot.EquipmentType == type) is not { } slot)
            return;
        FeedbacksLibrary.Instance?.EquipItem.Play();
        Save.EquipItem(item);
        Save.LearnedToDress(type);
        item.IsNew = false;
        UpdateSummary(showChange: true);
        var previous = slot.Item;
        slot.Initialize(item);
        if (previous is not null)
            Save.PutAway(previous, item);
        if (_cards.Find(card => card.ItemKey == item.Key) is { } card)
        {
            card.Initialize(previous);
            if (previous is null)
            {
                var place = _cards.IndexOf(card);
                MoveToEnd(card);
                GoOnAt(place);
            }
        }
        UpdateArrows();
        GoOnWithNews();
        PlayHappyAnimation();
    }

    private void PlayHappyAnimation() => _characterAnimator.DoCharacterAction(CharacterAction.Happy);

    private void UnEquipItem(EquipmentItemSlot slot)
    {
        FeedbacksLibrary.Instance?.EquipItem.Play();
        Save.UnEquipItem(slot.EquipmentType);
        UpdateSummary(showChange: true);
        var item = slot.Item;
        slot.Initialize(null);
        if (item is not null)
        {
            Save.PutAway(item);
            var card = _cards.Find(card => card.IsEmpty) ?? AddRow();
            card.Initialize(item);
            GoOnAt(_cards.IndexOf(card));
        }
        UpdateArrows();
    }

    private InventoryEquipmentItemCard AddRow()
    {
        var first = AddCard(null);
        for (var i = 1; i < CardsInRow; i++)
            AddCard(null);
        return first;
    }

    private void MoveToEnd(InventoryEquipmentItemCard card)
    {
        _cards.Remove(card);
        _cards.Add(card);
        card.Transform.SiblingIndex = _scrollGrid.Transform.ChildCount - 1;
    }

    /// <summary>Moves the focus frame to the piece at this place of the list, or to the nearest one before.</summary>
    private void GoOnAt(int place)
    {
        if (_cards.FindLastIndex(place, static card => !card.IsEmpty) is var next and >= 0)
            World.Ui.Focus.Choose(_cards[next].GetComponent<LoomButton>()!);
    }

    /// <summary>Leads the player to the next new piece that the hero should wear.</summary>
    private void GoOnWithNews()
    {
        if (FindNews() is not { IsBetter: true } news)
        {
            // If no better piece is left, the focus frame leaves the list, or Space would put the old piece on again.
            if (FocusFrame.AreKeysInUse && !_cards.Exists(static card => card.IsBetter) && World.Ui.Focus.Find(FocusRole.Main) is { } exit)
                World.Ui.Focus.Choose(exit);
            return;
        }
        // While the mouse is in use, the list must not scroll.
        if (!FocusFrame.AreKeysInUse)
        {
            World.Ui.Focus.Goal = news.GetComponent<LoomButton>();
            return;
        }
        var here = World.Ui.Focus.Widget?.GetComponent<InventoryEquipmentItemCard>();
        if (here is not { IsMarkedNew: true, IsBetter: true } || _cards.Exists(other => other.Beats(here)))
            World.Ui.Focus.Choose(news.GetComponent<LoomButton>()!);
    }

    /// <summary>Marks which pieces are better or worse than what the hero wears.</summary>
    private void UpdateArrows()
    {
        foreach (var card in _cards)
        {
            card.UpdateArrows();
            card.GetComponent<KeyTap>()?.Enabled = card.IsBetter;
        }
    }

    private void UpdateSummary(bool showChange)
    {
        if (GameplayData.Instance is not { } values)
            return;
        // The game multiplies all of the hero's healing by this factor, and what monuments give a second time. The page shows his healing without the factor.
        var factor = 1 + GameSettings.Instance.ItemLevelBoost;
        foreach (var summary in _equipmentSummary)
        {
            var value = summary.StatsTypes is [var stat, ..] ? stat switch
            {
                StatType.HealthBonus => MathF.Truncate(values.Health.Value),
                // The healing printed on the worn pieces, plus that of the monuments.
                StatType.HealthRestoreBonus => SumOfWorn(stat) + MathF.Round((values.HealthRestore.Value / factor - SumOfWorn(stat, isExact: true)) / factor, 2),
                // Without a weapon the hero cannot strike.
                StatType.AttackPowerBonus => Save.IsItemTypeEquipped(EquipmentItemType.Weapon) ? MathF.Truncate(values.AttackPower.Value) : 0,
                _ => 0,
            } : 0;
            summary.TryUpdateText(value, summary.StatsTypes is [var own, ..] ? SumOfWorn(own) : 0, showChange);
        }
    }

    /// <param name="isExact">Exact bonuses instead of the rounded ones printed on the items.</param>
    private static float SumOfWorn(StatType stat, bool isExact = false)
    {
        var sum = 0f;
        foreach (var type in Save.GetEquippedItems().Keys)
        {
            if (Save.GetEquippedItem(type) is { } item && GameSettings.Instance.GetEquipmentItemEconomyDescriptor(item.ID)?.Boosts.Find(boost => boost.Stat == stat) is { IsMultiplier: false } boost)
                sum += isExact ? boost.GetBonusValue(item) : boost.GetShownValue(item.Rarity, item.Level);
        }
        return sum;
    }
}
