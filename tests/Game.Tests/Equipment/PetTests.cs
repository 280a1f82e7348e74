namespace Tidemark.Game.Tests;

public sealed class PetTests
{
    private const string Meadow = """
        /Game: { CharacterPetOfferController: { useIcon: false }, CharacterPetActiveOfferController: }
        /Ground: { Ground: Lawn, NavSurface:, Location: }
        /Camera: { rotation: 50 0 0, position: 0 20 -15, Camera: { fieldOfView: 36, across: 36 }, LevelEye: }
        /Effects: { prefab: CustomVfxFactory }
        /Pools: { prefab: ResourcePools }
        /Screen: { Canvas:, /Pools: { prefab: ResourceHudPools }, /Messages: { prefab: MessagePools } }
        /Creatures: { prefab: CreaturePools }
        /Pig: { prefab: PetPlace, position: 5 5, /Stand: { CharacterPetSpawnPoint: Pig } }
        /Hero: { prefab: Hero, position: 0 0 }
        """;

    private static World Visit(string location = "Location:", string place = "Pig")
    {
        var content = GameContent.Read();
        content.AddText("Meadow.scene.yaml", Meadow.Replace("Location:", location, StringComparison.Ordinal).Replace("SpawnPoint: Pig", $"SpawnPoint: {place}", StringComparison.Ordinal));
        var world = TestWorld.Create(content);
        TestWorld.BeginSave();
        LoneScene.Prepare();
        world.CreateObject("Values").AddComponent<GameplayData>().Initialize();
        world.LoadScene("Meadow");
        world.Run(0.5f);
        return world;
    }

    private static void WalkTo(World world, float x, float z)
    {
        world.Find<PlayerCharacter>()!.GetComponent<NavAgent>()!.Warp(new System.Numerics.Vector3(x, 0, z));
        world.Run(0.6f);
    }

    /// <summary>A chest stops the game in the middle of a step. The animal then had an endless speed, and could not be seen any more.</summary>
    [Fact]
    public void AnAnimalIsSeenAlsoAfterAPauseInTheMiddleOfAStep()
    {
        using var world = Visit();
        var pet = Assert.Single(world.FindAll<CharacterPet>());
        world.Clock.TimeScale = 0;
        pet.Transform.Position += System.Numerics.Vector3.UnitX;
        world.Tick();
        world.Clock.TimeScale = 1;
        world.Run(0.5f);
        Assert.InRange(pet.GetComponentInChildren<Animator>()!.GetFloat(Animator.Id("Speed")), 0, 100);
    }

    [Theory]
    [InlineData("Pig")]
    [InlineData("{ type: Pig, cyclicSpawnPoint: true }")]       // then another animal rests for it
    public void TheFirstRideIsFreeAndEnds(string place)
    {
        using var world = Visit(place: place);
        var (hero, agent) = (world.Find<PlayerCharacter>()!, world.Find<PlayerCharacter>()!.GetComponent<NavAgent>()!);
        Assert.Equal(CharacterPetType.Pig, Assert.Single(world.FindAll<CharacterPet>()).Type);
        WalkTo(world, 5, 4);
        var offer = UIScreenLayout.FindScreen<PetScreen>()!;
        world.Ui.Click(offer.SceneObject.Find("Panel/Free")!.GetComponent<LoomButton>()!);
        world.Run(0.5f);
        Assert.Equal((true, 8, true), (hero.IsOnPet, agent.Speed, GameSaveData.Current.FreePetWasGotten));
        Assert.Single(world.FindAll<CharacterPet>());
        Assert.Empty(UIScreenLayout.Screens);

        WalkTo(world, -5, -5);
        world.Run(GameSettings.Instance.PetOfferTime);
        Assert.Equal((false, 5), (hero.IsOnPet, agent.Speed));
        // Back at its place it sleeps, and nobody may wake it. Who waits beside it is asked when it is awake.
        Assert.Single(world.FindAll<CharacterPet>());
        Assert.NotNull(world.Find<CaveTimer>());
        WalkTo(world, 5, 4);
        Assert.Empty(UIScreenLayout.Screens);
        world.Run(GameSettings.Instance.PetCooldownTime);
        Assert.Null(world.Find<CaveTimer>());
        Assert.False(UIScreenLayout.FindScreen<PetScreen>()!.SceneObject.Find("Panel/Free")!.IsActive);
        WalkTo(world, -5, -5);
        Assert.Empty(UIScreenLayout.Screens);
    }

    /// <summary>Since the camera looks down, the hero seems to touch an animal that stands a step before him.</summary>
    [Theory]
    [InlineData(0.8f, 80, true)]        // it has turned him aside
    [InlineData(1.5f, 0, true)]
    [InlineData(1.5f, 90, false)]       // he has only stopped beside it
    [InlineData(1.8f, 0, true)]
    [InlineData(1.8f, 180, false)]      // he has gone past it
    [InlineData(2.4f, 0, false)]
    public void WhoStandsBeforeAnAnimalIsOfferedARide(float distance, float turn, bool isOffered)
    {
        using var world = Visit();
        world.Find<PlayerCharacter>()!.Transform.Rotation = Vectors.Turn(0, turn, 0);
        WalkTo(world, 5, 5 - distance);
        world.Run(1);
        Assert.Equal(isOffered, UIScreenLayout.IsOpen<PetScreen>());
    }

    [Fact]
    public void WhoHasRefusedARideIsNotAskedAgainWhenHeOnlyPassesTheAnimal()
    {
        using var world = Visit();
        WalkTo(world, 5, 4);
        UIScreenLayout.FindScreen<PetScreen>()!.Close();
        world.Run(0.5f);
        WalkTo(world, 5, 2);
        WalkTo(world, 5, 3.5f);
        world.Run(1);
        Assert.Empty(UIScreenLayout.Screens);
        WalkTo(world, 5, 4);
        world.Run(1);
        Assert.True(UIScreenLayout.IsOpen<PetScreen>());
    }

    [Theory]
    [InlineData("Location:", false, 5)]
    [InlineData("Location:", true, 0)]
    [InlineData("Location: { battleZone: true }", false, 0)]
    [InlineData("Location: { home: true }", false, 0)]
    public void ARideLosesNoTimeWhereHeCannotRide(string location, bool swims, float lost)
    {
        using var world = Visit(location);
        world.Find<PlayerCharacter>()!.FisherState = swims;
        var (offers, pig) = (CharacterPetOfferController.Instance!, CharacterPetSpawnPointId.Create(CharacterPetType.Pig, 0));
        offers.Create(pig, createIcon: false);
        world.Run(5);
        Assert.Equal(lost, offers.Time - offers.GetOfferTime(pig), 0.1f);
    }

    [Fact]
    public void TheFirstRideOfAMemberCountsToo()
    {
        using var world = Visit();
        IapServiceHelper.TryRenewSubscription(IapProductIds.VipWeek);
        world.CreateObject("Club").AddComponent<SubscriptionHandler>().Init();
        WalkTo(world, 5, 4);
        var offer = UIScreenLayout.FindScreen<PetVipScreen>()!;
        world.Ui.Click(offer.SceneObject.Find("Panel/Free")!.GetComponent<LoomButton>()!);
        world.Run(0.5f);
        Assert.Equal((true, true), (world.Find<PlayerCharacter>()!.IsOnPet, GameSaveData.Current.FreePetWasGotten));
    }

    [Fact]
    public void AMemberFindsTheNextPetAndCanGetOffThere()
    {
        using var world = Visit(place: "{ type: Pig, cyclicSpawnPoint: true }");
        IapServiceHelper.TryRenewSubscription(IapProductIds.VipWeek);
        world.CreateObject("Club").AddComponent<SubscriptionHandler>().Init();
        WalkTo(world, 5, 4);
        Click("Free");
        world.Run(3);
        Assert.Equal((true, 0), (world.Find<PlayerCharacter>()!.IsOnPet, UIScreenLayout.Screens.Count));
        WalkTo(world, -5, -5);
        world.Run(1);
        Assert.Equal([CharacterPetType.Pig, CharacterPetType.Donkey], world.FindAll<CharacterPet>().Select(pet => pet.Type).Order());
        WalkTo(world, 5, 4);
        Click("Leave");
        Assert.False(world.Find<PlayerCharacter>()!.IsOnPet);

        void Click(string button)
        {
            world.Ui.Click(UIScreenLayout.FindScreen<PetVipScreen>()!.SceneObject.Find("Panel/" + button)!.GetComponent<LoomButton>()!);
            world.Run(0.5f);
        }
    }

    [Fact]
    public void EveryPetCanBeRidden()
    {
        using var world = Visit();
        var hero = world.Find<PlayerCharacter>()!;
        var steps = hero.GetComponentInChildren<CharacterAudioEmitter>()!;
        var volume = steps.Volume;
        foreach (var type in GameSettings.Instance.CharacterPetOrder)
        {
            hero.SelectPet(CharacterPetSpawnPointId.Create(type, 0));
            world.Run(0.1f);
            Assert.Equal(type, hero.GetComponentInChildren<CharacterPet>()!.Type);
        }
        // Back on his own feet he is heard again.
        hero.SelectPet(CharacterPetSpawnPointId.None);
        world.Run(0.1f);
        Assert.Equal(volume, steps.Volume);
    }
}
