using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>Where the arrow leads for goods that a mill or a farm makes, or that run and swim.</summary>
public sealed class GuideToMakersTests : IDisposable
{
    private readonly PlayedLevel _level = new();

    public void Dispose() => _level.Dispose();

    [Fact]
    public void TheArrowLeadsToTheSourcesThenToTheMillAndThenToTheSite()
    {
        _level.BeginTask("UL_Open_Whale");
        var (ring, press) = (IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_U5")[0], Mills.Find(ResourceType.Poison)!);
        var mushrooms = press.CountSources(ring.GetLeftAmount(ResourceType.Poison));
        _level.Run(8);
        // A few are not worth the way.
        _level.Give(ResourceType.Mushroom, 2);
        _level.Give(ResourceType.Malachite, ring.GetLeftAmount(ResourceType.Malachite));
        _level.Run(1);
        Assert.True(IsAtMushrooms());
        _level.Give(ResourceType.Mushroom, 1);
        _level.Run(1);
        Assert.True(IsAtMushrooms());
        _level.Give(ResourceType.Mushroom, mushrooms - 3);
        _level.Run(1);
        Assert.Equal(MillWork.FindPad(press).Position, _level.Goal);
        _level.Give(ResourceType.Poison, ring.GetLeftAmount(ResourceType.Poison));
        _level.Run(1);
        Assert.Equal(ring.Transform.Position, _level.Goal);

        bool IsAtMushrooms() => _level.World.FindAll<ResourceEmitter>().Exists(plant => plant.ResourceType == ResourceType.Mushroom && plant.Transform.Position == _level.Goal);
    }

    [Fact]
    public void TheArrowLeadsFromTheTreesToTheMillAndThereFromOnePadToTheOther()
    {
        _level.SkipTo("Dynamic-CollectResource-WoodenPlank-20");
        var player = new Player(_level);
        player.Begin();
        player.Rest(4);
        var factory = Mills.Find(ResourceType.WoodenPlank)!;
        var supply = MillWork.FindPad(factory);
        foreach (var wood in (int[])[0, 12, 39])
        {
            // The first tree gives too little for all planks.
            _level.Save.Backpack.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
            _level.Save.Backpack.AddResource(ResourceType.Wood, wood, "test");
            player.Rest(1);
            Assert.Contains(_level.World.FindAll<ResourceEmitter>(), tree => tree.ResourceType == ResourceType.Wood && tree.Transform.Position == _level.Goal);
        }
        _level.Save.Backpack.AddResource(ResourceType.Wood, 1, "test");
        player.Rest(1);
        Assert.Equal(supply.Position, _level.Goal);
        _level.Save.Backpack.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
        supply.GetComponent<ResourceStorage>()!.AddResource(ResourceType.Wood, 6, force: true);
        player.Rest(1);
        Assert.NotEqual(supply, MillWork.FindPad(factory));
        Assert.Equal(MillWork.FindPad(factory).Position, _level.Goal);
        // So does the tip at a building site.
        Assert.Same(MillWork.FindPad(factory), new ResourceTip(ResourceType.WoodenPlank).Target);
    }

    [Fact]
    public void AMillThatCouldNotMakeEnoughIsFilledBeforeItsProductIsTaken()
    {
        _level.SkipTo("Dynamic-CollectResource-WoodenPlank-20");
        var player = new Player(_level);
        player.Begin();
        player.Rest(4);
        var mill = Mills.Find(ResourceType.WoodenPlank)!;
        var (supply, store) = (mill.SceneObject.Find("In")!.GetComponent<ResourceStorage>()!, mill.SceneObject.Find("Out")!.GetComponent<ResourceStorage>()!);
        store.AddResource(ResourceType.WoodenPlank, 3);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 100);
        _level.Save.Backpack.AddResource(ResourceType.Wood, 60, "test");
        player.Rest(1);
        Assert.Equal(supply.Transform.Position, _level.Goal);
        store.AddResource(ResourceType.WoodenPlank, 17, force: true);
        player.Rest(1);
        Assert.Equal(store.Transform.Position, _level.Goal);
    }

    [Theory]
    [InlineData("Dynamic-CollectResource-Wool-12", AIAnimalType.Sheep, "Cell_G1/Land/SheepFarm/Building", "Out")]
    [InlineData("Dynamic-CollectResource-Egg-8", AIAnimalType.Chicken, "Cell_G3/Land/ChickenFarm/Building", "Nests")]
    public void TheArrowLeadsToAnAnimalToTheFarmsDoorAndToItsGoods(string mission, AIAnimalType type, string farm, string shelf)
    {
        _level.SkipTo(mission);
        var player = new Player(_level);
        player.Begin();
        var building = _level.World.Scenes.Select(scene => scene.Find(farm)).First(static found => found is not null)!;
        var (door, catcher) = (building.Find("In")!.Transform.Position, _level.World.Find<PlayerAnimalCatcher>()!);
        for (var tries = 0; tries < 30 && Distance(door) > 0.5f; tries++)
        {
            Assert.True(player.Wait(() => Distance(door) < 0.5f || Animals().Any(animal => Distance(animal.Transform.Position) < 0.5f), 5), "It leads to no animal.");
            if (Distance(door) > 0.5f)
                _level.Visit(Animals().MinBy(animal => Distance(animal.Transform.Position))!.Transform);
            player.Rest(0.6f);
        }
        Assert.NotEmpty(catcher.CoughtAnimals);
        _level.Visit(building.Find("In")!.Transform);
        Assert.True(player.Wait(() => Distance(building.Find(shelf)!.Transform.Position) < 1.5f, 3), "It does not lead to the goods.");

        IEnumerable<AIBaseAnimal> Animals() => AIAnimalFactory.Instance.ActiveProducts.Where(animal => animal.Type == type);
        float Distance(Vector3 place) => _level.World.Find<HintArrow>() is { } arrow ? Vector3.Distance(arrow.Goal, place) : float.PositiveInfinity;
    }

    [Fact]
    public void TheArrowStaysOverTheNearestBoar()
    {
        _level.SkipTo("DI_47_Hunt_Boars_1");
        var player = new Player(_level);
        player.Begin();
        Assert.True(player.Wait(() => _level.World.Find<HintArrow>() is not null && AIAnimalFactory.Instance.ActiveProducts.Count > 1, 20), "No arrow comes.");
        player.Rest(3);
        for (var i = 0; i < 3; i++)
        {
            player.Rest(2);
            var (hero, goal) = (_level.Hero.Position, _level.Goal);
            var quarry = AIAnimalFactory.Instance.ActiveProducts.Select(static boar => boar.Transform.Position)
                .Concat(ResourceFactory.Instance.ActiveProducts.Where(static meat => meat.IsReadyToCollect()).Select(static meat => meat.Transform.Position)).ToList();
            Assert.Contains(quarry, place => Vector3.Distance(place, goal) < 0.3f);
            Assert.True(Vector3.Distance(goal, hero) < quarry.Min(place => Vector3.Distance(place, hero)) + 6);
        }
    }

    [Theory]
    [InlineData("DI_46_Fish_Herring", ResourceType.Herring)]
    [InlineData("DI_46_Fish_Feast", ResourceType.Crab, ResourceType.Shrims)]
    public void TheArrowStaysOverAFishThatFlees(string mission, params ResourceType[] types)
    {
        _level.SkipTo(mission);
        var player = new Player(_level);
        player.Begin();
        Assert.True(player.Wait(() => _level.World.Find<HintArrow>() is not null, 20), "No arrow comes.");
        for (var i = 0; i < 4; i++)
        {
            player.Rest(2);
            var goal = _level.Goal;
            Assert.Contains(FishResourceFactory.Instance.ActiveProducts, fish => types.Contains(fish.ResourceType) && Vector3.Distance(fish.Transform.Position, goal) < 0.3f);
        }
    }
}
