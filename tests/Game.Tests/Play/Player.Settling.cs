namespace Tidemark.Game.Tests;

// What the settlement brings: made goods, settlers with jobs, gems and blueprints.
internal sealed partial class Player
{
    private const float MostWork = 300;                     // seconds that a factory or mine may take for what he wants

    /// <summary>Whether goods of this kind come out of a building, and grow nowhere.</summary>
    private static bool IsMade(ResourceType type) =>
        (Island.Factories.Any(factory => factory.TargetResourceType == type) || Island.SpecialMines.Any(mine => mine.ResourceType == type))
        && !Island.ResourceEmitters.OfType<ResourceEmitter>().Any(source => source.ResourceType == type && source.SceneObject.IsActiveInHierarchy);

    private void FetchMade(ResourceType type, int amount)
    {
        if (Island.Factories.FirstOrDefault(factory => factory.TargetResourceType == type && factory.SceneObject.IsActiveInHierarchy) is { } works)
        {
            if (HasAnimals(works))
                Tend(works, amount);
            else
                Produce(works, amount);
        }
        else if (Island.SpecialMines.FirstOrDefault(mine => mine.ResourceType == type && mine.SceneObject.IsActiveInHierarchy) is { } mine)
            DigGems(mine, amount);
        else
            throw new StuckException($"Nobody makes {type} yet. {this}");
    }

    /// <summary>Brings a factory what it needs, and waits for its goods.</summary>
    private void Produce(BaseProcessingFactory factory, int amount)
    {
        var (type, stock) = (factory.TargetResourceType, GetStock(factory));
        var share = GameSettings.Instance.GetResourceMineSettings(type)!.FromCount;
        if (Bag.GetAvailablePlace(type) == 0)
            Sell();
        while (Owns(type) < amount && Bag.GetAvailablePlace(type) > 0)
        {
            Supply(factory, amount);
            WalkTo(stock.Transform.Position);
            Expect(() => Owns(type) >= amount || Bag.GetAvailablePlace(type) == 0 || stock.GetResource(type) == 0 && factory.GetResourceCount() < share, MostWork, $"The {type} is not made.");
        }
    }

    private static ResourceStorage GetStock(BaseProcessingFactory factory) => factory.SceneObject.Find("Out")!.GetComponent<ResourceStorage>()!;

    /// <summary>Brings what a factory still needs to make so much. Each kind has a pad of its own.</summary>
    private void Supply(BaseProcessingFactory factory, int amount)
    {
        var receivers = factory.GetComponentsInChildren<ResourceReceiver>();
        foreach (var source in factory.SourceResourceTypes)
        {
            var supply = receivers.Find(receiver => receiver.GetComponentInChildren<ResourceCounter>()!.ResourceType == source)!.ResourceStorage;
            if (((BaseResourceProcessingFactory)factory).CountLacking(source, amount - Owns(factory.TargetResourceType)) is var lacking and > 0)
                Supply(source, supply, lacking);
        }
    }

    private void Supply(ResourceType source, ResourceStorage supply, int amount)
    {
        bool IsFullOfOthers() => CountRoomFor(source) == 0 && Owns(source) == 0;
        amount = Math.Min(amount, supply.GetAvailablePlace(source));
        do
        {
            if (IsFullOfOthers())
                Sell();
            if (IsMade(source))
                FetchMade(source, amount);
            else
                Carry(source, amount);
        }
        // What lay on his way may have filled the bag again.
        while (IsFullOfOthers());
        WalkTo(supply.Transform.Position);
        var enough = Owns(source) - amount;
        Stand(() => Owns(source) <= Math.Max(enough, 0) || supply.GetAvailablePlace(source) == 0 || LeavesHimTheRest(), 20);

        bool LeavesHimTheRest() => supply.GetComponentInParent<BaseResourceProcessingFactory>() is { } mill
            && Needs.Of(mill.TargetResourceType).Lacking is var products and > 0 && MillWork.CountWanted(mill, source, products) <= 0;
    }

    private void DigGems(SpecialResourceMine mine, int amount)
    {
        if (!Save.IsSpecialResourceMineActive(mine.Id))
            GiveJob(mine.CollectorType);
        bool HasRoom() => Bag.GetAvailablePlace(mine.ResourceType) >= amount - Owns(mine.ResourceType);
        do
        {
            if (!HasRoom())
                Sell();
            WalkTo(mine.SceneObject.Find("Store")!.Transform.Position);
        }
        // What lay on his way may have filled the bag again.
        while (!HasRoom());
        Expect(() => Owns(mine.ResourceType) >= amount, MostWork, "The mine gives no gems.");
    }

    /// <summary>Goes to a settler, an idle one if there is any, and chooses a job for him.</summary>
    private void GiveJob(AIResourceCollectorType job, bool isAnyWelcome = false)
    {
        bool IsAsked() => World.Find<WorkerControlButton>() is not null;
        // The settler may be on his way to his work.
        for (var tries = 0; World.Find<WorkerTypeItem>() is null; tries++)
        {
            var settler = World.FindAll<SettlementWorkersHandler>().Where(house => house.ResourceCollector is not null).MinBy(house => house.ActiveResourceCollectorType)?.ResourceCollector
                ?? throw new StuckException($"Nobody waits for work. {this}");
            if (tries > 10)
                throw new StuckException($"The settler does not listen. {this}");
            WalkTo(settler.Transform.Position, 0.9f, IsAsked);
            Stand(IsAsked, 0.5f);
            Pause(ReadingTime);
            if (World.Find<WorkerControlButton>() is not { } question)
                continue;
            Tap(question.GetComponentInChildren<Button>()!);
            Wait(() => World.Find<WorkerTypeItem>() is not null, 3);
        }
        Pause(2 * ReadingTime);
        // While all trees are felled nobody can become a woodcutter.
        var items = World.FindAll<WorkerTypeItem>();
        var choice = items.Find(item => item.ResourceCollectorType == job) ?? items.Find(_ => isAnyWelcome) ?? throw new StuckException($"Nobody can work as {job}. {this}");
        job = choice.ResourceCollectorType;
        Tap(choice.GetComponentInChildren<Button>()!);
        Expect(() => World.FindAll<SettlementWorkersHandler>().Exists(house => house.ActiveResourceCollectorType == job), 3, $"The settler does not become {job}.");
    }

    private void BuyBlueprint(MissionCondition wish)
    {
        var screen = Use<SettlementResearchLabTrigger, ResearchLabScreen>(SettlementControlButton.ControlType.ResearchLab);
        if (GameSettings.Instance.GetBlueprintPrice(Math.Max(0, screen.ActiveIndex)) is { Type: ResourceType.Gold, Count: var price } && Owns(ResourceType.Gold) < price)
        {
            EarnGold(price);
            return;
        }
        Tap(ButtonOf(screen.Items[Math.Max(0, screen.ActiveIndex)].SceneObject.Find("Open/Offer/Pay")!));
        if (!Wait(() => wish.WasPerformed, 3))
            throw new StuckException($"The laboratory does not sell the blueprint. {this}");
        if (World.Find<BlueprintResource>() is null)
            throw new StuckException($"No blueprint flutters down to him. {this}");
        if (!Wait(() => !Shows<ResearchLabScreen>(), 8))
            throw new StuckException($"The laboratory does not let him go. {this}");
    }

    /// <summary>Takes the cheapest of today's pieces in the armory.</summary>
    private void BuyEquipment(MissionCondition wish)
    {
        var (price, place) = Save.DailyShopItems.Select((item, place) => (item.IsSold ? int.MaxValue : GameSettings.Instance.GetEquipmentItemEconomyDescriptor(item.Item.ID)!.GetBuyPrice(item.Item.Rarity, item.Item.Level), place + 1)).Min();
        if (Owns(ResourceType.Gold) < price)
        {
            EarnGold(price);
            return;
        }
        var screen = Use<DailyShopTrigger, DailyShopScreen>(SettlementControlButton.ControlType.DailyShop);
        Tap(ButtonOf(screen.SceneObject.Find($"Content/Items/{place}/Buy")!));
        Expect(() => wish.WasPerformed, 3, "The armory sells nothing.");
        Pause(ReadingTime);
        CloseScreens();
    }

    /// <summary>Earns gold in caves, as every cave has some. When he comes back, the missions are made anew.</summary>
    private void EarnGold(int amount)
    {
        CloseScreens();
        while (Owns(ResourceType.Gold) < amount)
            ClearCave();
    }

    /// <summary>Puts together what the museum shows first.</summary>
    public void MakeMonument()
    {
        Stand(() => World.Find<SettlementMuseumTrigger>() is not null, 8);
        Tap(ButtonOf(Use<SettlementMuseumTrigger, MonumentBlueprintScreen>(SettlementControlButton.ControlType.Museum).SceneObject.Find("Panel/Content/Craft")!));
        if (!Wait(() => !Shows<MonumentBlueprintScreen>(), 8))
            throw new StuckException($"The museum does not let him go. {this}");
        Rest(3);
    }

    /// <summary>Goes to a building and opens its screen by the button over it.</summary>
    private TScreen Use<TBuilding, TScreen>(SettlementControlButton.ControlType type) where TBuilding : SettlementBuildingTrigger where TScreen : Component
    {
        var desk = World.Find<TBuilding>()?.Transform.Position ?? throw new StuckException($"The building of {typeof(TBuilding).Name} is not there. {this}");
        // That of another building may still hover, and a fight keeps this one away.
        SettlementControlButton? FindButton() => World.FindAll<SettlementControlButton>().Find(button => button.Type == type && button.IsSeen);
        bool IsOffered() => FindButton() is not null;
        // A headline may come over the button just when he taps it, or a tree that he fells beside it may keep it away.
        for (var tries = 0; tries < 3 && !Shows<TScreen>(); tries++)
        {
            StepBackFrom(desk);
            // At its very edge it would go away again.
            var steps = 0;
            WalkTo(desk, isOver: () => IsOffered() && steps++ > StepsCloser);
            Expect(() => IsOffered() || Shows<TScreen>(), 8, $"Nothing hovers over the building of {typeof(TBuilding).Name}.");
            Pause(2 * ReadingTime);
            // On the mat the door has opened by itself.
            if (Shows<TScreen>() || FindButton() is not { } button)
                continue;
            Tap(button.GetComponentInChildren<Button>()!);
            Wait(Shows<TScreen>, 3);
        }
        Pause(3 * ReadingTime);
        return UIScreenLayout.FindScreen<TScreen>() ?? throw new StuckException($"{typeof(TScreen).Name} does not open. {this}");
    }

    /// <summary>Pays the keeper of the lighthouse, and picks up what he has drawn.</summary>
    private void BuyChart()
    {
        var pad = Island.GetResourceReceiversByName("Map")[0];
        Expect(() => pad.SceneObject.IsActiveInHierarchy, GameSettings.Instance.MapPurchaseTimeout + 5, "The keeper of the lighthouse sells nothing.");
        while (pad.SceneObject.IsActiveInHierarchy)
        {
            MakeRoomFor(pad);
            CarryFor(pad);
            WalkTo(pad.Transform.Position);
            Stand(() => !pad.SceneObject.IsActiveInHierarchy || !HasSomethingFor(pad), 20);
            Stand(() => !pad.SceneObject.IsActiveInHierarchy, 0.5f);
        }
        if (World.FindAll<Resource>().Find(piece => piece is { Type: ResourceType.Map, WasCollected: false }) is { } chart)
            WalkTo(chart.Transform.Position, isOver: () => Owns(ResourceType.Map) > 0);
        Expect(() => Owns(ResourceType.Map) > 0, 5, "There is no chart.");
    }
}
