using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>When the camera leaves the hero to show the place of his task.</summary>
public sealed class ShownPlaceTests
{
    /// <summary>The camera action of a mission whose place is out of the picture from where the hero has just set out.</summary>
    private static FocusCameraMissionAction CreateWayAfar(PlayedLevel level)
    {
        level.WakeUp();
        level.Walk(Key.Up, 0.1f);
        level.Run(3);
        var (way, place) = (level.World.CreateObject("Way").AddComponent<FocusCameraMissionAction>(), level.World.CreateObject("Place").Transform);
        place.Position = new Vector3(60, 0, 6);
        way.SetTarget(place, static place => place);
        return way;
    }

    /// <summary>A player who comes out of a cave and walks off knows the place already.</summary>
    [Fact]
    public void TheCameraShowsANewPlaceAtTheNextRest()
    {
        using var level = new PlayedLevel("TestGround");
        var way = CreateWayAfar(level);
        foreach (var isShown in (bool[])[true, false])
        {
            way.Execute(useDelay: true);
            level.World.Input.Hold(Key.Left);
            Assert.False(level.World.RunUntil(static () => GameplayCamera.Instance!.IsAway, 5));
            level.World.Input.Release(Key.Left);
            Assert.Equal(isShown, level.World.RunUntil(static () => GameplayCamera.Instance!.IsAway, 3));
            level.Run(4);
        }
    }

    [Fact]
    public void APlaceThatComesUpWhileTheCameraShowsAnotherIsShownNext()
    {
        using var level = new PlayedLevel("TestGround");
        var (way, other, camera) = (CreateWayAfar(level), level.World.CreateObject("Other").Transform, GameplayCamera.Instance!);
        other.Position = new Vector3(-60, 0, 6);
        camera.FocusTarget(level.Session, other, 0, 1);
        level.Run(1.5f);
        Assert.Equal(other, camera.ShownPlace);
        way.Execute(useDelay: true);
        Assert.True(level.World.RunUntil(() => camera.ShownPlace?.SceneObject.Name == "Place", 8));
    }

    [Fact]
    public void TheCameraShowsNoPlaceOfATaskThatIsUnderWay()
    {
        using var level = new PlayedLevel("TestGround");
        var way = CreateWayAfar(level);
        var deed = way.SceneObject.AddComponent<Deed>();
        way.Execute(useDelay: true);
        level.Walk(Key.Left, 2);
        deed.CurrentValue++;
        Assert.False(level.World.RunUntil(static () => GameplayCamera.Instance!.IsAway, 4));
    }

    [Fact]
    public void TheCameraStaysWhileAnOfferIsOpen()
    {
        using var level = new PlayedLevel("TestGround");
        var way = CreateWayAfar(level);
        var offer = UpgradeControlButton.Create(Location.Instance!.PlayerCharacter!.MessageAnchor);
        way.Execute(useDelay: true);
        Assert.False(level.World.RunUntil(static () => GameplayCamera.Instance!.IsAway, 6), "It flies off by itself.");
        offer.HideAndDestroy();
        Assert.True(level.World.RunUntil(static () => GameplayCamera.Instance!.IsAway, 4), "He is never shown the place.");
    }

    /// <summary>The hero has his back to the mat that he touches, so its page takes longer to open than the camera to leave.</summary>
    [Fact]
    public void TheCameraStaysUntilTheCounterWhereTheHeroWaitsHasOpened()
    {
        using var level = new PlayedLevel("TestGround");
        var way = CreateWayAfar(level);
        var counter = level.World.Instantiate(level.World.Content.FindPrefab("DoorMat")!);
        counter.AddComponent<UpgradeScreenTrigger>();
        counter.Transform.Position = level.Hero.Position - 0.7f * Vector3.UnitZ;
        level.Walk(Key.Up, 0.04f);
        way.Execute(useDelay: true);
        Assert.True(level.World.RunUntil(static () => GameplayCamera.Instance!.IsAway || UIScreenLayout.IsOpen<UpgradeScreen>(), 4));
        Assert.True(UIScreenLayout.IsOpen<UpgradeScreen>(), "The camera leaves him.");
        level.Run(1);
        UIScreenLayout.FindScreen<UpgradeScreen>()!.Close();
        Assert.True(level.World.RunUntil(static () => GameplayCamera.Instance!.IsAway, 4), "He is never shown the place.");
    }

    [Fact]
    public void TheCameraStaysUntilADiggerHasWhatHeFound()
    {
        using var level = new PlayedLevel("TestGround");
        level.WakeUp();
        level.Run(1);
        level.World.CreateObject("Finds").AddComponent<FossilResourceHoleDropController>();
        level.Save.IsFirstEquippedItemWasSpawned = true;
        level.Save.UnlockUpgrade(UpgradeType.Shovel);
        level.Warp(level.World.Find<ResourceHoleEmitter>()!.Transform.Position);
        Assert.True(level.World.RunUntil(() => level.Save.CollectedHoleCount == 1, 5), "He does not dig.");
        Assert.True(level.World.RunUntil(static () => Eye.IsFree(Attention.Concerns), 5), "No news ever reach him.");
        Assert.Contains(level.Save.Backpack.UniqueCollectedResources, ResourceHelper.IsFossil);
    }

    /// <summary>Single steps, between which the camera gets no time to leave, count as a walk too.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(9, false)]
    public void TheCameraStaysWithAHeroWhoHasLongWalkedOn(int steps, bool isShown)
    {
        using var level = new PlayedLevel("TestGround");
        CreateWayAfar(level).Execute(useDelay: true);
        for (var i = 0; i < 9; i++)
        {
            if (i < steps)
                level.Walk(i % 2 == 0 ? Key.Left : Key.Right, 0.8f);
            else
                Doings.Current.NoteShot();                // he has something before him
            level.Run(0.3f);
            Assert.False(GameplayCamera.Instance!.IsAway);
        }
        Assert.Equal(isShown, level.World.RunUntil(static () => GameplayCamera.Instance!.IsAway, 5));
    }

    private sealed class Deed : MissionCondition
    {
        public override int TargetValue { get; set; } = 3;

        protected override void OnInitialize()
        {
        }

        protected override void OnDeInitialize()
        {
        }
    }
}
