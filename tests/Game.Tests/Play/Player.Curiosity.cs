namespace Tidemark.Game.Tests;

// What the buttons at the edge of the screen are good for.
internal sealed partial class Player
{
    private static readonly string[] Doors = ["Screen/Hero", "Screen/Inventory", "Screen/Buttons/Store", "Screen/Buttons/Map", "Screen/Buttons/Offer"];

    /// <summary>Opens a screen and tries whatever can be tapped there.</summary>
    private bool TapAround(Random whim)
    {
        if (Pick(whim, Doors.Where(Shows).ToList()) is not { } door)
            return false;
        Deeds.Add(door);
        Rest(1);                                            // the button may be about to come
        Tap(door);
        Pause(3 * ReadingTime);
        TapIn(whim);
        TakeUpWeapon();
        return true;
    }

    /// <summary>Goes anywhere, and tries whatever is offered there.</summary>
    private bool Wander(Random whim)
    {
        bool IsStrange(Collider area) => area.IsTrigger && area.GetComponent<BaseResourceEmitter>() is null && Nearest.CanWalkTo(area.Transform.Position);
        if (IslandMissionsSet.Instance is null || Pick(whim, World.FindAll<Collider>().FindAll(IsStrange)) is not { } area)
            return false;
        Deeds.Add(area.SceneObject.Path);
        WalkTo(area.Transform.Position, 0.5f, () => UIScreenLayout.Screens.Count > 0);
        Pause(3 * ReadingTime);
        // What hovers there comes last.
        if (UIScreenLayout.Screens.Count == 0 && World.FindAll<Button>().FindLast(button => button.CanBeUsed) is { } choice)
        {
            Deeds.Add(choice.SceneObject.Path);
            TryToTap(choice);
            Pause(3 * ReadingTime);
        }
        TapIn(whim);
        if (PlayerBoat.Instance is { Active: true })
            GoAshore();
        TakeUpWeapon();
        return true;
    }

    private bool UseMuseum()
    {
        var places = World.FindAll<MonumentLink>(includeInactive: true);
        if (World.Find<SettlementMuseumTrigger>() is null || !GameSettings.Instance.MonumentBlueprintDescriptions.Any(plan => plan.CanCraft && !Save.IsProductBlueprintPurchased(plan.BlueprintId) && places.Exists(place => place.MonumentType == plan.MonumentType)))
            return false;
        MakeMonument();
        return true;
    }

    private void TapIn(Random whim)
    {
        for (var taps = whim.Next(2, 12); taps > 0 && UIScreenLayout.Screens.LastOrDefault() is Component front; taps--)
        {
            if (Pick(whim, front.GetComponentsInChildren<Button>().FindAll(button => button.CanBeUsed)) is not { } choice)
                break;
            TryToTap(choice);
            Pause(2 * ReadingTime);
        }
        CloseScreens();
        // A touch elsewhere closes what hovers; else it may lie over the reward.
        World.FindAll<HoveringWindow>().ForEach(static window => window.Hide());
        // He may have chosen an island on the chart.
        Rest(2);
    }

    private void TryToTap(Component button)
    {
        try
        {
            World.Ui.Click(button);
        }
        catch (InvalidOperationException)
        {
            // Something lies over it, or it has scrolled out of sight.
        }
    }

    /// <summary>Puts a weapon on, if the hero has one and wears none: unarmed he would hurt nobody.</summary>
    private void TakeUpWeapon()
    {
        static bool IsWeapon(EquipmentItemCardBase card) => card.Item is { } item && GameSettings.Instance.GetInventoryItemType(item.ID) == EquipmentItemType.Weapon;
        if (Save.IsItemTypeEquipped(EquipmentItemType.Weapon) || !Save.ContainsInventoryItem(EquipmentItemType.Weapon) || !Shows("Screen/Hero"))
            return;
        Tap("Screen/Hero");
        Pause(3 * ReadingTime);
        var card = UIScreenLayout.FindScreen<HeroScreen>()?.GetComponentsInChildren<InventoryEquipmentItemCard>().Find(IsWeapon) ?? throw new StuckException($"His weapon is not in the wardrobe. {this}");
        ScrollTo(card);
        Tap(card.GetComponent<Button>()!);
        Pause(2 * ReadingTime);
        Tap("ItemInfoScreen/Panel/Action");
        Pause(2 * ReadingTime);
        CloseScreens();
        if (!Save.IsItemTypeEquipped(EquipmentItemType.Weapon))
            throw new StuckException($"He cannot take up his weapon. {this}");
    }
}
