using System.Numerics;

namespace Tidemark.Game.Tests;

// The road: he reads the task card, and does what it says.
internal sealed partial class Player
{
    private const float MissionPatience = 600;              // seconds, like the next
    private const float ChestTime = 4;                      // until it has fallen
    private const float HouseTime = 3;                      // in which he looks at his house

    private double _missionEnd = double.PositiveInfinity;

    /// <summary>Does what the present mission asks for, and takes the reward.</summary>
    /// <returns>Its id.</returns>
    public string PlayMission()
    {
        var id = MissionsManager.Instance!.CurrentMission?.Id ?? throw new StuckException($"There is nothing left to do. {this}");
        Perform(id);
        // From the kraken he has come straight home, where another mission tells of it.
        if (MissionsManager.Instance!.GetMission(id) is { } done)
            TakeReward(done);
        return id;
    }

    /// <summary>Does what a mission asks for, and leaves its reward on the card.</summary>
    private void Perform(string id)
    {
        var island = Save.LastIslandLocation;
        _missionEnd = Time + MissionPatience;
        // Who comes back from a cave finds his island, and its missions, made anew.
        Mission? GetMission() => MissionsManager.Instance!.GetMission(id);
        while (GetMission() is { WasCompleted: false, Condition: { WasPerformed: false } condition })
        {
            var level = Level;
            try
            {
                // What lies in a cave may lie behind its doors.
                if (CaveEnemySet.Instance is { } cave)
                {
                    Cross(cave);
                }
                else
                {
                    TakeFinds();
                    if (Level != level)
                        throw new StrayedException();
                    if (!condition.WasPerformed)                       // he may have paid in passing
                        WorkFor(condition);
                }
            }
            catch (StrayedException)
            {
                // A gate on his way has taken him in.
            }
            while (!IsHeroThere)
                Attend();
            // From the kraken he comes home by himself.
            if (Level != level && GetMission() is null && condition is not DefeatKrackenMissionCondition)
                GoTo(island);
            Tick();
        }
        _missionEnd = double.PositiveInfinity;
    }

    /// <summary>Walks to what lies around: a new tool, a sword, a chest, a fossil, a boss's gold.</summary>
    private void TakeFinds()
    {
        bool IsFind(Component thing) => thing.SceneObject.IsActiveInHierarchy
            && (thing is ToolResource { WasCollected: false } or InventoryResource { WasCollected: false } or OfferResource { WasCollected: false, WasRefused: false } || IsTreasure(thing))
            && thing.GetComponent<Collider>() is not { Enabled: false }               // a chest that was found open
            && !(thing is OfferResource chest && !chest.IsReadyToCollect() && chest.GetComponent<BossChestResource>() is not null);
        while (World.FindAll<Component>().Where(IsFind).MinBy(thing => Distance(thing.Transform.Position, Place)) is { } find)
        {
            WalkTo(find.Transform.Position, isOver: () => !IsFind(find));
            // A chest that was still in the air has landed elsewhere.
            if (IsFind(find) && Distance(find.Transform.Position, Place) > 1)
                continue;
            // First he fells what stands beside it.
            Expect(() => !IsFind(find), 15, $"The {find.SceneObject.Name} cannot be taken.");
            Rest(1);
        }
    }

    private static bool IsTreasure(Component thing) =>
        thing is Resource { WasCollected: false } piece
            && (piece.Type >= ResourceType.FossilStart && piece.Type <= ResourceType.FossilEnd || piece.Type == ResourceType.Gold && CaveEnemySet.Instance is not null);

    private void WorkFor(MissionCondition condition)
    {
        if (IsAtHome && condition is not (PurchaseHomeProductMissionCondition or PlaceHomeProductMissionCondition or UpgradeHomeMissionCondition or SleepMissionCondition))
        {
            // Outdoors the missions are made anew.
            ChangeHouse(goesIn: false);
            return;
        }
        switch (condition)
        {
            case CollectResourceMissionCondition { ResourceType: ResourceType.Map }:
                BuyChart();
                break;
            case CollectResourceMissionCondition wild when IsWild(wild.ResourceType):
                CatchWild(type => type == wild.ResourceType, () => condition.WasPerformed);
                break;
            case CollectResourceSetMissionCondition set when set.ResourceTypes.All(IsWild):
                CatchWild(set.ResourceTypes.Contains, () => condition.WasPerformed);
                break;
            case CollectResourceMissionCondition made when IsMade(made.ResourceType):
                FetchMade(made.ResourceType, Owns(made.ResourceType) + made.TargetValue - made.CurrentValue);
                break;
            case AssignWorkerMissionCondition work:
                GiveJob(work.CollectorType, isAnyWelcome: !work.Wants(work.CollectorType));
                break;
            case SetPortalStoneMissionCondition:
                WalkTo(Island.GetResourceReceiversByName("CrystalPortal")[0].Transform.Position);
                Expect(() => condition.WasPerformed, 10, "The portal does not take the stone.");
                break;
            case CollectBlueprintMissionCondition:
                BuyBlueprint(condition);
                break;
            case PurchaseAnyEquipmentMissionCondition:
                BuyEquipment(condition);
                break;
            case CollectResourceMissionCondition goods:
                Gather(goods.ResourceType, () => condition.WasPerformed);
                break;
            case AnyPurchaseMissionCondition land:
                PayAt(Island.GetResourceReceiversByName(land.ProductId)[0]);
                break;
            case PurchaseMissionCondition { ResourceReceiver: { ProductId: "Home" } house }:
                PayAt(house);
                MoveIn();
                break;
            case PurchaseMissionCondition { ResourceReceiver.LockedByBlueprint: true }:
                MakeMonument();
                break;
            case PurchaseHomeProductMissionCondition furniture:
                BuyFurniture(furniture.ProductId);
                break;
            case PlaceHomeProductMissionCondition furniture:
                Furnish(furniture.ProductId);
                break;
            case PurchaseHomeStorePlaceMissionCondition:
                OpenStand();
                break;
            case UpgradeHomeMissionCondition:
                FurnishMore();
                break;
            case PurchaseMissionCondition { ResourceReceiver: { } site }:
                PayAt(site);
                break;
            case MultyPurchaseMissionCondition { ResourceReceivers: var sites }:
                PayAny(sites);
                break;
            case GetUpgradeMissionCondition:
                Improve(Save.TutorialUpgradeType);
                break;
            case SellResourceMissionCondition:
                Carry(ResourceType.Wood, condition.TargetValue - condition.CurrentValue);
                Sell();
                break;
            case KillEnemyTypesMissionCondition when Location.Instance is not { LevelName: GameSaveData.LevelName }:
                Defeat(condition);
                break;
            case KillEnemyTypesMissionCondition:
                Fight();
                break;
            case DestroyZoneEnemiesMissionCondition zone:
                DestroyCamp(zone.ZoneEntityId);
                break;
            case CollectFishMissionCondition:
                Fish(() => condition.WasPerformed);
                break;
            case CompleteCaveMissionCondition:
                ClearCave();
                break;
            case DefeatKrackenMissionCondition:
                if (!DefeatKraken())
                    throw new StuckException($"The kraken is too strong for him. {this}");
                break;
            case DigHoleMissionCondition or DigFossilSetMissionCondition:
                Dig(() => condition.WasPerformed);
                break;
            case SleepMissionCondition:
                ChangeHouse(goesIn: true);
                GoToBed();
                break;
            case DrivePetMissionCondition:
                Ride();
                break;
            case IslandNameFlagMissionCondition:
                DesignFlag();
                break;
            default:
                throw new StuckException($"He does not know how to do this. {this}");
        }
    }

    private void Gather(ResourceType type, Func<bool> isOver)
    {
        if (CountRoomFor(type) == 0)
            Sell();
        Carry(type, int.MaxValue, isOver);
    }

    /// <summary>Brings a site what it lacks, in as many walks as that takes.</summary>
    public void PayAt(LimitedResourceReceiverBase site)
    {
        Expect(() => site.SceneObject.IsActiveInHierarchy, 8, $"The site of {site.ProductId} is not there.");
        while (Crossing.FindMissing(site.Transform.Position) is { } bridge)
            PayAt(bridge);
        while (site.IsAlive() && !site.IsFull)
        {
            MakeRoomFor(site);
            if (site.ResourceSets.Find(part => Owns(part.Type) < site.GetLeftAmount(part.Type) && IsMade(part.Type)) is { } made)
            {
                // While that is made, he gathers the rest.
                foreach (var part in site.ResourceSets.Where(part => Owns(part.Type) < site.GetLeftAmount(part.Type)))
                {
                    if (Island.Factories.FirstOrDefault(factory => factory.TargetResourceType == part.Type && factory.SceneObject.IsActiveInHierarchy) is { } works && !HasAnimals(works))
                        Supply(works, site.GetLeftAmount(part.Type));
                }
                CarryFor(site, room: site.GetLeftAmount(made.Type) - Owns(made.Type));
                FetchMade(made.Type, site.GetLeftAmount(made.Type));
            }
            else if (site.ResourceSets.Find(part => Owns(part.Type) < site.GetLeftAmount(part.Type) && IsWild(part.Type)) is { } wild)
                CatchWild(type => type == wild.Type, () => Owns(wild.Type) >= site.GetLeftAmount(wild.Type) || CountRoomFor(wild.Type) == 0);
            else
                CarryFor(site);
            if (!site.IsAlive())
                return;
            // What lay on his way may have filled the bag.
            if (HasNoRoomFor(site))
                continue;
            var paid = site.ResourceStorage.GetResourcesTotal();
            WalkTo(site.Transform.Position);
            Stand(() => site.IsFull || !HasSomethingFor(site), 20);
            Stand(() => site.IsFull, 0.5f);
            if (!site.IsFull && site.ResourceStorage.GetResourcesTotal() == paid && HasSomethingFor(site))
                throw new StuckException($"Nobody takes the goods for {site.ProductId}. {this}");
        }
    }

    /// <summary>Without room for anything useful he gets rid of the rest.</summary>
    private void MakeRoomFor(LimitedResourceReceiverBase site)
    {
        if (HasNoRoomFor(site))
            Sell();
    }

    private bool HasNoRoomFor(LimitedResourceReceiverBase site) =>
        !HasSomethingFor(site) && site.ResourceSets.TrueForAll(part => site.GetLeftAmount(part.Type) == 0 || CountRoomFor(part.Type) == 0);

    private bool HasSomethingFor(LimitedResourceReceiverBase site) => site.ResourceSets.Exists(part => site.GetLeftAmount(part.Type) > 0 && Owns(part.Type) > 0);

    private void Ride()
    {
        var place = World.Find<CharacterPetSpawnPoint>() ?? throw new StuckException($"No pet waits anywhere. {this}");
        StepBackFrom(place.Transform.Position);
        WalkTo(place.Transform.Position, isOver: Shows<PetScreen>);
        Expect(Shows<PetScreen>, 3, "The pet does not offer itself.");
        Pause(2 * ReadingTime);
        Tap("PetScreen/Panel/Free");
        Expect(() => Hero.IsOnPet, 5, "The hero does not ride.");
    }

    private void DesignFlag()
    {
        WalkTo(World.Find<VavazovoScreenTrigger>()!.Transform.Position - 1.8f * Vector3.UnitZ);
        Expect(() => World.Find<FlagNameScreenButton>() is not null, 3, "The flag cannot be changed.");
        Pause(ReadingTime);
        Tap(World.Find<FlagNameScreenButton>()!.GetComponentInChildren<Button>()!);
        if (!Wait(Shows<VavazovoScreen>, 3))
            throw new StuckException($"The editor for flags does not open. {this}");
        CloseScreens();
    }

    private void TakeReward(Mission mission)
    {
        var button = Find("Screen/Task/Reward");
        var card = World.Find<TaskCard>()!;
        Expect(() => card.IsTurned && button.IsActiveInHierarchy || mission.WasCompleted, 30, "The card shows no reward.");
        if (card.IsTurned && !IsPaidAsPromised(card.SceneObject, out var promise))
            throw new StuckException($"The card promised {promise} for {mission.Id}. {this}");
        Pause(ReadingTime);
        // A hand may insist on something else first.
        while (!mission.WasCompleted && Attend())
            Pause(ReadingTime);
        // Some rewards come by themselves.
        if (mission.WasCompleted)
            return;
        var chests = CountOwedChests();
        Tap(ButtonOf(button));
        Expect(() => mission.WasCompleted, 3, "The reward was not given.");
        // He waits for the chest that the card has promised, and need not come back for it.
        if (CountOwedChests() > chests)
            Pause(ChestTime);
    }

    /// <summary>Both sides of the card name the same experience; the front only where it shows no other prize.</summary>
    private bool IsPaidAsPromised(SceneObject card, out string promise)
    {
        promise = card.Find("Task/Prize")!.GetComponent<Text>()!.Value;
        return promise.Length == 0 || card.Find("Task/Star")!.GetComponent<Image>()!.Sprite != World.Content.Find<Sprite>("ExperienceStar")
            || $"+{promise}" == card.Find("Reward/Face/Amount")!.GetComponent<Text>()!.Value;
    }

    private int CountOwedChests() => Save.Debts.Count(debt => debt.Chest is not null);
}
