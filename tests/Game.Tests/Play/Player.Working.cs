namespace Tidemark.Game.Tests;

// Goods: where they grow, and what they are worth.
internal sealed partial class Player
{
    private const float Blow = 0.6f;                        // seconds
    private const int StepsCloser = 6;                      // ticks that he goes on in reach of his work, not to stand at its very edge
    private const float BareWay = 60;                       // metres that he would rather walk than wait for something to grow
    private const int LargestPiece = 20;
    private const int WorthAWalk = 25;                      // pieces in stock

    private ResourceCollector Hands => Hero.ResourceCollector;

    /// <summary>Gathers until he carries so much of it, or can carry no more.</summary>
    public void Carry(ResourceType type, int amount) => Carry(type, amount, () => false);

    private void Carry(ResourceType type, int amount, Func<bool> isOver)
    {
        bool IsEnough() => isOver() || Bag.GetResource(type) >= amount;
        if (IsWild(type))
        {
            CatchWild(wild => wild == type, () => IsEnough() || CountRoomFor(type) == 0);
            return;
        }
        SowIfBare(type);
        while (!IsEnough() && CountRoomFor(type) > 0)
        {
            if (PickUp(type, IsEnough))
                continue;
            if (!WorkAt(FindSource(emitter => emitter.ResourceType == type) ?? throw new StuckException($"He finds no {type} that he could gather. {this}"), IsEnough))
                Sell();
        }
    }

    /// <summary>Fills the bag with what a site lacks: whatever of it stands next, and not far from the site.</summary>
    /// <param name="room">What shall still go into the bag then.</param>
    private void CarryFor(LimitedResourceReceiverBase site, int room = 0)
    {
        bool Lacks(ResourceType type) => Owns(type) < site.GetLeftAmount(type) && CountRoomFor(type) > (room > 0 ? room + LargestPiece : 0) && !IsMade(type);
        float GetWay(ResourceEmitter source) => Distance(Place, source.Transform.Position) + Distance(source.Transform.Position, site.Transform.Position) / 2 + (source.Busy ? BareWay : 0);
        site.ResourceSets.ForEach(part => FetchStock(part.Type, site.GetLeftAmount(part.Type)));
        // Who falls on the way finds the island made anew.
        while (site.IsAlive() && site.ResourceSets.Find(part => Lacks(part.Type)) is { } missing)
        {
            SowIfBare(missing.Type);
            var next = FindSources(source => Lacks(source.ResourceType)).MinBy(GetWay) ?? throw new StuckException($"He finds nothing for {site.ProductId}. {this}");
            if (WorkAt(next, () => !Lacks(next.ResourceType)))
                continue;
            if (HasSomethingFor(site))
                return;
            Sell();
        }
    }

    /// <summary>Empties a building that has made much of it meanwhile.</summary>
    private void FetchStock(ResourceType type, int wanted)
    {
        int GetStock(ResourceMine mine) => mine.ResourceType == type && mine.SceneObject.IsActiveInHierarchy ? mine.ResourceStorage.GetResource(type) : 0;
        var room = Math.Min(wanted - Owns(type), CountRoomFor(type));
        if (Island.Mines.FirstOrDefault(mine => Math.Min(GetStock(mine), room) >= WorthAWalk) is not { } full)
            return;
        WalkTo(full.Transform.Position);
        Expect(() => GetStock(full) == 0 || Bag.GetAvailablePlace(type) == 0 || CountRoomFor(type) == 0 || Owns(type) >= wanted, 10, $"The {type} in stock is not handed out.");
    }

    private int Owns(ResourceType type) => Bag.GetResource(type);

    /// <summary>How much the hero takes of a kind of goods: a part of the backpack may be kept for his mission.</summary>
    private int CountRoomFor(ResourceType type) => Hands.CountRoomFor(type);

    /// <summary>How much he has gathered, with what a site beside his work has taken as it came.</summary>
    private int CountGathered(ResourceType type) => Owns(type) + (IslandMissionsSet.Instance?.Receivers.Sum(site => Save.GetResource(site.Id, type)) ?? 0);

    private ResourceEmitter? FindSource(Predicate<ResourceEmitter> isWanted) => FindSources(isWanted).MaxBy(GetYield);

    private List<ResourceEmitter> FindSources(Predicate<ResourceEmitter> isWanted)
    {
        while (!IsHeroThere)
            Attend();
        var sources = Island.ResourceEmitters.OfType<ResourceEmitter>().Where(source => source.SceneObject.IsActiveInHierarchy && isWanted(source)).ToList();
        var near = sources.FindAll(source => Nearest.CanWalkTo(source.Transform.Position));
        if (near.Count == 0 && sources.Count > 0 && !IsInThicket && TryAnotherWay(_untriedWays))
            return FindSources(isWanted);
        // In a thicket he cuts his way to whatever stands outside.
        if (near.Count > 0 || !IsInThicket)
            sources = near;
        TakeTool(sources);
        sources.RemoveAll(source => !source.HasTool(Hands));
        var safe = sources.FindAll(source => !IsUnsafe(source.Transform.Position));
        return safe.Count > 0 ? safe : sources;
    }

    /// <summary>Looks whether the tool for the work lies around, if the hero lacks it.</summary>
    private void TakeTool(List<ResourceEmitter> sources)
    {
        if (sources.Exists(source => source.HasTool(Hands)))
            return;
        if (World.FindAll<ToolResource>().Find(tool => sources.Exists(source => source.UpgradeType == tool.Type)) is { } tool)
            WalkTo(tool.Transform.Position, isOver: () => Hands.GetPower(tool.Type) > 0);
    }

    /// <summary>What work at a source brings, in coins a second, with the way there. A source that still grows back counts almost nothing.</summary>
    private float GetYield(ResourceEmitter source)
    {
        var parts = (source.Busy ? 0.01f : source.Health) / BaseResourceEmitter.PartHealth;
        var price = GameSettings.Instance.GetResourceExchangeRate(source.ResourceType) is { } rate ? (float)rate.Price / rate.Count : 1;
        return parts * price * Hands.GetPower(source.UpgradeType) / (Distance(Place, source.Transform.Position) / Hero.Agent.Speed + parts * Blow + 0.5f);
    }

    /// <returns>False when a large piece does not go into the last gap of the bag.</returns>
    private bool WorkAt(ResourceEmitter source, Func<bool> isEnough)
    {
        var (before, type) = (CountGathered(source.ResourceType), source.ResourceType);
        bool IsRefused() => CountRoomFor(type) is > 0 and < LargestPiece and var gap
            && World.FindAll<Resource>().Exists(piece => piece.Type == type && !piece.WasCollected && piece.Amount > gap && Distance(piece.Transform.Position, Place) < 4);
        var isDry = !IsUnsafe(source.Transform.Position);
        bool IsOver() => isEnough() || isDry && IsUnsafe(source.Transform.Position) || IsRefused() || CountRoomFor(type) == 0 || !source.SceneObject.IsActiveInHierarchy;
        var (stepsInReach, wasBare) = (0, source.Health <= 0);
        var level = Level;
        WalkTo(source.Transform.Position, 0.8f, () => IsOver() || source.IsAvailable(Hands) && stepsInReach++ > StepsCloser);
        // A lift on his way has taken him in.
        if (Level != level)
            throw new StrayedException();
        // A factory on his way may have taken some of it.
        before = Math.Min(before, CountGathered(type));
        // What he has felled in coming he does not wait for.
        if (wasBare)
            Stand(() => IsOver() || !source.Busy, source.ResourceEmitterSettings.ReviveTime + 3);
        // He may have waited with his back to it.
        if (!IsOver() && source.Health > 0 && !source.IsAvailable(Hands))
        {
            StepBackFrom(source.Transform.Position);
            WalkTo(source.Transform.Position, 0.8f, () => IsOver() || source.IsAvailable(Hands));
        }
        // An animal in his arms he lays down only after a while.
        var patience = Hands.AnimalInArms is null ? 3 : 3 + Intent.Insisting;
        Stand(() => IsOver() || source.Health <= 0, source.InitialHealth / BaseResourceEmitter.PartHealth * Blow + patience);
        // The last pieces are still in the air.
        Stand(() => IsOver() || !World.FindAll<Resource>().Exists(piece => !piece.WasCollected && Distance(piece.Transform.Position, Place) < 2.4f), 1.2f);
        // What flew too far has to be fetched.
        if (CountGathered(type) == before && World.FindAll<Resource>().Find(piece => piece.Type == type && !piece.WasCollected && Distance(piece.Transform.Position, Place) < 4) is { } last)
            WalkTo(last.Transform.Position, 0.8f, () => IsOver() || last.WasCollected);
        // A settler may have been quicker.
        if (!Stand(() => IsOver() || CountGathered(type) > before, 2) && source.Health > 0 && !TryAnotherWay(_untriedWays))
            throw new StuckException($"The {type} at {source.Transform.Position.X:0.0} {source.Transform.Position.Z:0.0} gives nothing. {this}");
        return isEnough() || !IsRefused();
    }

    /// <summary>Works and sells until he has so many coins.</summary>
    private void Earn(int coins)
    {
        while (Save.GetMoney() < coins)
        {
            while (Save.GetMoney() + GetWorth() < coins && CountRoomFor(ResourceType.Wood) > 0)
            {
                // Of some kinds he carries enough already.
                if (!WorkAt(FindSource(source => Sells(source.ResourceType) && CountRoomFor(source.ResourceType) > 0) ?? throw new StuckException($"He finds nothing to sell. {this}"), () => Save.GetMoney() + GetWorth() >= coins))
                    break;
            }
            Sell();
        }
    }

    private bool Sells(ResourceType type) => Save.IsMultiConverterEnabled ? GameSettings.Instance.GetResourceExchangeRate(type) is not null : type == ResourceType.Wood;

    private int GetWorth() => Bag.GetResources().Sum(part => Sells(part.Key) && GameSettings.Instance.GetResourceExchangeRate(part.Key) is { } rate ? GetSpare(part.Key, part.Value) / rate.Count * rate.Price : 0);

    /// <summary>How much of some goods the market takes: the mission needs the rest.</summary>
    private int GetSpare(ResourceType type, int held) => Math.Max(0, held - (Save.IsMultiConverterEnabled ? Provisions.Count(type) : Needs.Of(type) is { ToSell: 0, Reserved: var kept } ? kept : 0));

    /// <summary>Brings everything to the market that it takes.</summary>
    private void Sell()
    {
        if (Nearest.Of(World.FindAll<ResourceConverter>()) is not { } counter)
        {
            PayElsewhere();
            return;
        }
        // The market leaves him what his mission asks for.
        if (GetWorth() == 0 && TryPayAnywhere())
            return;
        if (!Save.IsMultiConverterEnabled)
        {
            WalkTo(counter.Transform.Position);
            Expect(() => GetWorth() == 0, 20, "The market does not buy.");
            Rest(1);
            return;
        }
        // At its very edge one step back closes it again, or he closes it himself with what has come up before it.
        for (var tries = 0; tries < 3 && !Shows<ShopScreen>(); tries++)
        {
            StepBackFrom(counter.Transform.Position);
            WalkTo(counter.Transform.Position, isOver: Shows<ShopScreen>);
            Wait(Shows<ShopScreen>, 3);
            Pause(ReadingTime);
        }
        Expect(Shows<ShopScreen>, 3, "The market does not open.");
        Tap("ShopScreen/Panel/Content/Side/SellAll");
        Wait(() => !Shows<ShopScreen>(), 2);
    }
}
