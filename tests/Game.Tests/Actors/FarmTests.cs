using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class FarmTests
{
    private static PlayedLevel Visit()
    {
        var level = new PlayedLevel();
        level.SkipTo("Dynamic-CollectResource-Egg-8");
        new Player(level).Begin();
        return level;
    }

    private static List<AIFarmAnimal> Animals(PlayedLevel level, AIAnimalType type) => [.. level.World.FindAll<AIFarmAnimal>().Where(animal => animal.Type == type)];

    /// <summary>Lets the hero walk to an animal that can be caught, and catch it.</summary>
    private static void Catch(PlayedLevel level, AIAnimalType type)
    {
        var catcher = level.World.Find<PlayerAnimalCatcher>()!;
        var carried = catcher.CoughtAnimals.Count;
        for (var tries = 0; catcher.CoughtAnimals.Count == carried; tries++)
        {
            Assert.True(tries < 200, "None can be caught.");
            if (Animals(level, type).Find(animal => animal.GetComponentInChildren<AnimalCatchTarget>()!.IsReadyToCollect) is { } ready)
                level.Visit(ready.Transform);
            else
                level.Run(0.5f);
        }
    }

    private static Transform FindPoplar(PlayedLevel level) =>
        level.World.FindAll<BaseResourceEmitter>().First(emitter => emitter.SceneObject.Name.StartsWith("Poplar", StringComparison.Ordinal)).Transform;

    private static void Visit(PlayedLevel level, string place, float seconds = 1)
    {
        level.Visit(level.World.Scenes.Select(scene => scene.Find(place)).First(found => found is not null)!.Transform);
        level.Run(seconds);
    }

    [Fact]
    public void ASheepIsCarriedToTheFoldShornAndGrowsItsWoolAgain()
    {
        using var log = new LogCapture();
        using var level = Visit();
        Assert.Equal(5, Animals(level, AIAnimalType.Sheep).Count);
        Catch(level, AIAnimalType.Sheep);
        Assert.True(level.Save.IsHoldingAnimal);
        Assert.Equal(4, Animals(level, AIAnimalType.Sheep).Count);

        Visit(level, "Cell_G1/Land/SheepFarm/Building/In");
        Assert.False(level.Save.IsHoldingAnimal);
        level.Run(6);
        var shorn = Assert.Single(Animals(level, AIAnimalType.Sheep), animal => !animal.GetComponentInChildren<AnimalCatchTarget>()!.IsGrown);
        Visit(level, "Cell_G1/Land/SheepFarm/Building/Out");
        Assert.Equal(3, level.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Wool));
        level.Run(10);
        Assert.True(shorn.GetComponentInChildren<AnimalCatchTarget>()!.IsReadyToCollect);

        // The next one is seen in his arms, too.
        Catch(level, AIAnimalType.Sheep);
        Assert.InRange(Vector3.Distance(FakeAnimalFactory.Instance.ActiveProducts.Single().Transform.Position, level.Hero.Position), 0, 2);
        Assert.Empty(log.Errors);
    }

    [Theory]
    [InlineData("Dynamic-CollectResource-Wool-12", AIAnimalType.Sheep, true)]
    [InlineData("Dynamic-CollectResource-Egg-8", AIAnimalType.Chicken, true)]
    [InlineData("Dynamic-CollectResource-Egg-8", AIAnimalType.Sheep, false)]
    public void WhoStandsAStepFromAnAnimalHasItIfHisTaskWantsIt(string mission, AIAnimalType type, bool isWanted)
    {
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        new Player(level).Begin();
        level.World.FindAll<AIFarmAnimal>().ForEach(static animal => animal.Destroy());
        AIFarmAnimal.Create(type, level.Hero.Position + 2.2f * Vector3.UnitX, Quaternion.Identity).TryGrow(growResourceOnStart: true);
        level.Run(0.2f);
        Assert.Equal(isWanted, level.Save.IsHoldingAnimal);
    }

    [Fact]
    public void TheArrowLeadsToASheepThatIsNotTakenForTheMat()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-CollectResource-Wool-12");
        new Player(level).Begin();
        level.World.FindAll<AIFarmAnimal>().ForEach(static animal => animal.Destroy());
        var mat = level.World.Scenes.Select(static scene => scene.Find("Cell_G1/Land/SheepFarm/Building/In")).First(static found => found is not null)!.Transform;
        var (onMat, free) = (mat.Position, mat.Position + 11 * Vector3.UnitX);
        level.Hero.GetComponent<NavAgent>()!.Warp(mat.Position + 5 * Vector3.UnitX);
        AIFarmAnimal.Create(AIAnimalType.Sheep, onMat, Quaternion.Identity).TryGrow(growResourceOnStart: true);
        AIFarmAnimal.Create(AIAnimalType.Sheep, free, Quaternion.Identity).TryGrow(growResourceOnStart: true);
        Assert.True(level.World.RunUntil(() => level.World.Find<HintArrow>() is { } arrow && Vector3.Distance(arrow.Goal, free) < 2, 1));
    }

    [Fact]
    public void TheSackTakesFourHensAndTheNestsGiveAnEggForEach()
    {
        using var level = Visit();
        // Several may run into his arms at once.
        while (Animals(level, AIAnimalType.Chicken).Count > 0)
            Catch(level, AIAnimalType.Chicken);
        Assert.Empty(Animals(level, AIAnimalType.Chicken));
        Visit(level, "Cell_G3/Land/ChickenFarm/Building/In", 4);
        Assert.Equal(4, Animals(level, AIAnimalType.Chicken).Count);
        Visit(level, "Cell_G3/Land/ChickenFarm/Building/Nests", 2);
        Assert.Equal(4, level.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Egg));
    }

    [Fact]
    public void AHenThatRunsIntoHisArmsAtTheNestsIsTakenThere()
    {
        using var level = Visit();
        Visit(level, "Cell_G3/Land/ChickenFarm/Building/In");
        var nests = level.World.FindAll<PipelineProcessingFactory>().Find(static farm => farm.SourceResourceTypes.Contains(ResourceType.Chicken))!;
        Assert.True(nests.IsIdle);
        AIFarmAnimal.Create(AIAnimalType.Chicken, level.Hero.Position, Quaternion.Identity).TryGrow(growResourceOnStart: true);
        Assert.True(level.World.RunUntil(() => !nests.IsIdle, 5), "He stands there with his hen.");
    }

    [Theory]
    [InlineData("Cell_G3/Land/ChickenFarm/Building/In", "chickenfarm_wants_key")]
    [InlineData("Cell_G1/Land/SheepFarm/Building/In", "sheepfarm_wants_key")]
    public void WhoWaitsThereWithEmptyArmsIsToldOnceWhatItIsFor(string place, string key)
    {
        using var level = Visit();
        level.World.FindAll<AIFarmAnimal>().ForEach(static animal => animal.Destroy());
        var words = LocalizationService.Instance.GetLocalizedString(key);
        Visit(level, place, 0);
        Assert.True(level.World.RunUntil(IsTold, 8));
        Assert.True(level.World.RunUntil(() => !IsTold(), 8));
        Assert.False(level.World.RunUntil(IsTold, 3));

        bool IsTold() => MessageFactory.Instance.ActiveProducts.Any(speech => speech.GetComponentInChildren<Text>()!.Value == words);
    }

    [Fact]
    public void WhoWaitsAtFullNestsIsToldThat()
    {
        using var level = Visit();
        while (Animals(level, AIAnimalType.Chicken).Count > 0)
            Catch(level, AIAnimalType.Chicken);
        Visit(level, "Cell_G3/Land/ChickenFarm/Building/In", 2);
        var words = LocalizationService.Instance.GetLocalizedString("farm_full_key");
        Assert.True(level.World.RunUntil(() => MessageFactory.Instance.ActiveProducts.Any(speech => speech.GetComponentInChildren<Text>()!.Value == words), 8));
    }

    [Fact]
    public void TheArrowLeadsToTheNestsWithTheFirstHenAndOnceHeHasEnough()
    {
        using var level = Visit();
        level.Run(8);
        // Several that stand together would fill his sack at once.
        Animals(level, AIAnimalType.Chicken).Skip(1).ToList().ForEach(static hen => hen.Destroy());
        Catch(level, AIAnimalType.Chicken);
        Assert.True(IsAtNests());
        var far = AnimalPoint.GetInstances(AIAnimalType.Chicken).MaxBy(point => Vector3.Distance(point.Transform.Position, level.Hero.Position))!;
        AIFarmAnimal.Create(AIAnimalType.Chicken, far.Transform.Position, Quaternion.Identity);
        Give(6);
        Assert.False(IsAtNests());
        Give(1);
        Assert.True(IsAtNests());

        void Give(int eggs) => level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Egg, eggs, "test");
        bool IsAtNests()
        {
            level.Run(1);
            var door = level.World.Scenes.Select(static scene => scene.Find("Cell_G3/Land/ChickenFarm/Building/In")).First(static found => found is not null)!;
            return Vector3.Distance(level.World.Find<HintArrow>()!.Goal, door.Transform.Position) < 0.5f;
        }
    }

    [Fact]
    public void WithAHenInHisArmsTheHeroIsLedToTheNestsBeforeTheSheep()
    {
        using var level = Visit();
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Egg, 1, "test");
        Catch(level, AIAnimalType.Chicken);
        var fold = IslandMissionsSet.Instance!.Factories.First(static farm => farm.TargetResourceType == ResourceType.Wool);
        Assert.Equal("In", FarmWork.FindNextPlace(fold, 12, present: null).SceneObject.Name);
    }

    [Fact]
    public void NeitherJoyNorATreePartsHimFromHisSheepAndNoneIsLostOverNight()
    {
        using var level = Visit();
        Catch(level, AIAnimalType.Sheep);
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 1, "test");
        level.Restart();
        new Player(level).Begin();
        Assert.Equal(5, Animals(level, AIAnimalType.Sheep).Count);
        Assert.False(level.Save.IsHoldingAnimal);

        Catch(level, AIAnimalType.Sheep);
        Location.Instance!.PlayerCharacter!.Cheer();
        level.Visit(FindPoplar(level));
        Assert.True(level.Save.IsHoldingAnimal);
        level.Run(1.5f);
        Assert.Equal("Carry", Location.Instance.PlayerCharacter.Animator.GetAnimator.CurrentState("arms").Name);
        Assert.True(level.Save.IsHoldingAnimal);
        // Who stays at the tree wants to fell it.
        level.Run(2);
        Assert.False(level.Save.IsHoldingAnimal);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(100, false)]
    public void WhoLacksWoodLaysDownASheepAtOnceOnlyIfHisTaskDoesNotNeedIt(int wool, bool keepsIt)
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-PurchaseCell-Cell_G2");
        new Player(level).Begin();
        var backpack = level.Save.Backpack;
        backpack.RemoveResource(ResourceType.Wood, backpack.GetResource(ResourceType.Wood), "test");
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Wool, wool, "test");
        // He catches it between two blows.
        level.Visit(FindPoplar(level));
        level.Run(1);
        level.World.Find<PlayerAnimalCatcher>()!.FinishHunt(Animals(level, AIAnimalType.Sheep)[0].GetComponentInChildren<AnimalCatchTarget>()!);
        level.Run(4);
        Assert.Equal(keepsIt, level.Save.IsHoldingAnimal);
        Assert.Equal(keepsIt ? 1 : 0, FakeAnimalFactory.Instance.ActiveProducts.Count);
        // With full arms he is not sent for wood.
        var mat = level.World.Scenes.Select(static scene => scene.Find("Cell_G1/Land/SheepFarm/Building/In")).First(static found => found is not null)!.Transform;
        Assert.Equal(keepsIt, level.World.RunUntil(() => level.World.Find<HintArrow>() is { } arrow && Vector3.Distance(arrow.Goal, mat.Position) < 1, 2));
        // Who stays all the same wants the wood.
        level.Run(5);
        Assert.False(level.Save.IsHoldingAnimal);
    }

    [Fact]
    public void WhoRunsPastAFoeKeepsHisSheepUntilHeStopsToFight()
    {
        using var level = Visit();
        Catch(level, AIAnimalType.Sheep);
        level.World.Input.Hold(Key.Down);
        Assert.True(level.World.RunUntil(() => Joystick.Instance!.IsHeld, 10));
        AIEnemy.Create(AIEnemyType.Slime, level.Hero.Position - Vector3.UnitZ, Quaternion.Identity, disableDrop: true);
        level.Run(0.15f);
        Assert.True(level.Save.IsHoldingAnimal);
        level.World.Input.Release(Key.Down);
        level.Run(0.5f);
        Assert.False(level.Save.IsHoldingAnimal);
        // Else he would look for it after the fight.
        Assert.Contains(LocalizationService.Instance.GetLocalizedString("animal_ran_home_key"), Assert.Single(MessageInfoFactory.Instance.ActiveProducts).GetComponentInChildren<Text>()!.Value);
    }

    [Fact]
    public void MoreAnimalsAreBoughtOneByOne()
    {
        using var level = Visit();
        level.Save.SetMoney(300, "test");
        Visit(level, "Cell_G1/Land/SheepFarm/Building/Buy", 4);      // the camera shows his task first
        for (var i = 0; i < 3; i++)
        {
            level.World.Ui.Click(level.World.Find<AnimalControlButton>()!.GetComponentInChildren<LoomButton>()!);
            level.Run(1);
            level.World.Ui.Click(level.World.Find<AnimalPurchasePopup>()!.GetComponentInChildren<LoomButton>()!);
            level.Run(1);
            // It makes way for the animal, but not for who cannot pay.
            Assert.Equal(i < 2, level.World.Find<AnimalPurchasePopup>() is null);
        }
        // One may have run into his arms.
        var sheep = Animals(level, AIAnimalType.Sheep).Count + level.World.Find<PlayerAnimalCatcher>()!.CoughtAnimals.Count;
        Assert.Equal((100, 2, 7), (level.Save.GetMoney(), level.Save.GetAnimalCount(AIAnimalType.Sheep), sheep));
    }

    [Theory]
    [InlineData(0.2f, 0)]               // a double press on the sign
    [InlineData(0.35f, 1)]
    public void OnlyAPlayerWhoHasSeenThePriceBuysAnAnimalWithAKey(float pause, int bought)
    {
        using var level = Visit();
        level.Save.SetMoney(300, "test");
        Visit(level, "Cell_G1/Land/SheepFarm/Building/Buy", 4);      // the camera shows his task first
        level.Walk(Key.Space, 0.1f);
        level.Run(pause);
        level.Walk(Key.Space, 0.1f);
        level.Run(1);
        Assert.Equal(bought, level.Save.GetAnimalCount(AIAnimalType.Sheep));
        Assert.Equal(bought == 0, level.World.Find<AnimalPurchasePopup>() is not null);
    }

    [Fact]
    public void WhoBuysWithKeysLeavesTheWindowWithHisNextStep()
    {
        using var level = Visit();
        Visit(level, "Cell_G1/Land/SheepFarm/Building/Buy", 4);      // the camera shows his task first
        level.Walk(Key.Space, 0.1f);
        level.Run(1);
        Assert.NotNull(level.World.Find<AnimalPurchasePopup>());
        Assert.True(FocusFrame.HasKeys);
        var place = level.Hero.Position;
        level.Walk(Key.Right, 0.5f);
        level.Run(0.3f);
        Assert.Null(level.World.Find<AnimalPurchasePopup>());
        Assert.True(level.Hero.Position.X - place.X > 1);
    }

    [Fact]
    public void ASheepThatHasStrayedFindsHome()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_48_Kill_ScarecrowKing");
        new Player(level).Begin();
        AnimalManager.Instance!.UpdateElements(true);
        var stray = Assert.Single(Animals(level, AIAnimalType.Sheep), animal => animal.Transform.Position.Z > 0);
        Assert.True(level.World.RunUntil(() => AnimalFarmManager.Instance!.IsInsideFarm(stray.Type, stray.Transform), 60), "It does not come home.");
    }

    [Fact]
    public void TheFarmerIsGladToSeeTheHero()
    {
        using var level = Visit();
        Assert.Empty(EmojiFactory.Instance.ActiveProducts);
        level.Visit(level.World.Find<AIFarmer>()!.Transform);
        level.Run(0.5f);
        Assert.Single(EmojiFactory.Instance.ActiveProducts);
    }
}
