using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>The hero stands on the mats of two stalls at once.</summary>
public sealed class VisitTests
{
    [Theory]
    [InlineData(-0.3f, true)]
    [InlineData(0.3f, false)]
    public void OfTwoNeighboursOnlyTheNearerOneOpens(float x, bool isFirst)
    {
        using var arena = new Arena(FormattableString.Invariant($$"""
            /First: { prefab: DoorMat, position: {{-0.5f - x}} 0 0.6, UpgradeScreenTrigger: }
            /Second: { prefab: DoorMat, position: {{0.5f - x}} 0 0.6, ItemsShopScreenTrigger: }
            """));
        LoneScene.Prepare();
        arena.Walk(Key.Up, 0.1f);
        arena.Run(1);
        var screen = Assert.Single(UIScreenLayout.Screens);
        Assert.Equal(isFirst, screen is UpgradeScreen);

        // The player has seen what is here, and did not want it.
        ((IGameplayScreen)screen).Close();
        arena.Run(8);
        Assert.Empty(UIScreenLayout.Screens);
        // Space says that he wants it after all.
        arena.Walk(Key.Space, 0.1f);
        Assert.Single(UIScreenLayout.Screens);
    }

    /// <summary>Seen from above, the head of a hero who stops a step before the mat is over it.</summary>
    [Fact]
    public void AShopOpensAtOnceToAHeroWhoStopsAStepBeforeItsMat()
    {
        using var arena = new Arena("/Shop: { prefab: DoorMat, position: 0 0 2.1, UpgradeScreenTrigger: }");
        LoneScene.Prepare();
        arena.Walk(Key.Up, 0.12f);
        Assert.True(arena.World.RunUntil(UIScreenLayout.IsOpen<UpgradeScreen>, 0.5f));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AClosedShopOpensAgainToWhoStaysAfterAStepIfTheArrowLeadsThere(bool isLed)
    {
        using var arena = new Arena("/Shop: { prefab: DoorMat, position: 0 0 1, UpgradeScreenTrigger: }");
        LoneScene.Prepare();
        if (isLed)
            HintArrow.Create(new Vector3(0, 3, 1), new Vector3(0, 0, 1));
        arena.Walk(Key.Up, 0.2f);
        arena.Run(2);
        UIScreenLayout.FindScreen<UpgradeScreen>()!.Close();
        arena.Run(6);
        Assert.Empty(UIScreenLayout.Screens);
        arena.Walk(Key.Down, 0.04f);
        arena.Run(2);
        Assert.Empty(UIScreenLayout.Screens);
        arena.Run(2);
        Assert.Equal(isLed, UIScreenLayout.IsOpen<UpgradeScreen>());
    }

    [Theory]
    [InlineData(0, false, true)]
    [InlineData(0.7f, false, false)]                        // he stops at its rim
    [InlineData(0.7f, true, true)]
    public void WhoStopsForATreeBesideAMatIsLeftAlone(float x, bool isLed, bool isOpened)
    {
        using var arena = new Arena(FormattableString.Invariant($"/Shop: {{ prefab: DoorMat, position: {x} 0 1, UpgradeScreenTrigger: }}\n/Palm: {{ prefab: Palm, position: {x - 1.7f} 0 1.5 }}"),
            prepare: static save => save.UnlockUpgrade(UpgradeType.Axe));
        LoneScene.Prepare();
        if (isLed)
            HintArrow.Create(new Vector3(x, 3, 1), new Vector3(x, 0, 1));
        arena.Walk(Key.Up, 0.2f);
        arena.Run(1.5f);
        Assert.Equal(isOpened, UIScreenLayout.IsOpen<UpgradeScreen>());
    }

    [Fact]
    public void AMatOpensToAHeroWhoStaysThereAfterHisWork()
    {
        using var arena = new Arena("/Shop: { prefab: DoorMat, position: 0.7 0 1, UpgradeScreenTrigger: }\n/Palm: { prefab: Palm, position: -1 0 1.5 }",
            prepare: static save => save.UnlockUpgrade(UpgradeType.Axe));
        LoneScene.Prepare();
        arena.Walk(Key.Up, 0.2f);
        Assert.True(arena.World.RunUntil(() => arena.Get<ResourceEmitter>("Palm").Health <= 0, 20));
        arena.Run(Intent.Staying);
        Assert.Empty(UIScreenLayout.Screens);
        arena.Run(Intent.Waiting + Intent.Halted);
        Assert.True(UIScreenLayout.IsOpen<UpgradeScreen>());
    }

    [Theory]
    [InlineData(0.7f, 2.5f, false)]
    [InlineData(0.7f, 6, true)]
    [InlineData(0, 2.5f, true)]                             // he stands in its middle
    public void AHeroWhoHasComeForSomethingBesideAMatCanLookRoundFirst(float x, float toGoal, bool isOpenedAtOnce)
    {
        using var arena = new Arena(FormattableString.Invariant($"/Shop: {{ prefab: DoorMat, position: {x} 0 1, UpgradeScreenTrigger: }}"));
        LoneScene.Prepare();
        HintArrow.Create(new Vector3(-toGoal, 3, 1), new Vector3(-toGoal, 0, 1));
        arena.Walk(Key.Up, 0.2f);
        arena.Run(0.7f);
        Assert.Equal(isOpenedAtOnce, UIScreenLayout.IsOpen<UpgradeScreen>());
        arena.Run(1);
        Assert.True(UIScreenLayout.IsOpen<UpgradeScreen>());
    }

    /// <summary>The hero has only paused on the mat. The page that pops up must not swallow the next key or press.</summary>
    [Theory]
    [InlineData(false, 0, 0.8f, false)]
    [InlineData(false, 0.1f, 0.8f, false)]
    [InlineData(false, 0.1f, 0.1f, true)]                   // the player may already mean a button of the page
    [InlineData(true, 0, 0.8f, false)]
    [InlineData(true, 0.1f, 0.8f, false)]
    [InlineData(true, 0.1f, 0.1f, true)]
    public void AHeroWhoWalksOnWhileAPagePopsUpLeavesItBehind(bool hasMouse, float pause, float seconds, bool staysOpen)
    {
        using var arena = new Arena("/Shop: { prefab: DoorMat, position: 0 0 1, UpgradeScreenTrigger: }");
        LoneScene.Prepare();
        arena.Walk(Key.Up, 0.2f);
        Assert.True(arena.World.RunUntil(static () => UIScreenLayout.FindScreen<UpgradeScreen>() is not null, 0.5f));
        arena.Run(pause);
        var place = arena.Hero.Position;
        if (hasMouse)
            Pull(arena.World.Platform.Window.Size / 2);
        else
            arena.Walk(Key.Left, seconds);
        arena.Run(0.5f);
        Assert.Equal(staysOpen, UIScreenLayout.IsOpen<UpgradeScreen>());
        Assert.Equal(staysOpen, arena.Hero.Position.X > place.X - 1);

        void Pull(Vector2 start)
        {
            var end = start with { X = start.X / 2 };
            arena.World.Input.PressPointer(PointerChange.Mouse, start);
            arena.World.Input.MovePointer(PointerChange.Mouse, end);
            arena.Run(seconds);
            arena.World.Input.ReleasePointer(PointerChange.Mouse, end);
        }
    }

    [Theory]
    [InlineData(0, 4, 1.2f)]
    [InlineData(1.6f, 4, 1.6f)]                             // the wares keep him away from its middle
    [InlineData(0.9f, -0.4f, 0.9f)]                         // he has been on its other side
    public void AClosedShopOpensAgainToAHeroWhoComesBack(float first, float away, float back)
    {
        using var arena = new Arena("/Shop: { prefab: DoorMat, position: 0 0 9, BoxCollider: { size: 3.4 2 3.4 }, UpgradeScreenTrigger: }");
        LoneScene.Prepare();
        var place = arena.Get<Transform>("Shop").Position;
        StandAt(first);
        Close();
        StandAt(away);
        Assert.Empty(UIScreenLayout.Screens);
        StandAt(back);
        arena.Run(0.5f);
        Close();

        void Close()
        {
            ((IGameplayScreen)Assert.Single(UIScreenLayout.Screens)).Close();
            arena.Run(0.5f);
        }

        void StandAt(float distance)
        {
            arena.Hero.GetComponent<NavAgent>()!.Warp(place - distance * Vector3.UnitZ);
            arena.Walk(Key.Up, 0.02f);
            arena.Run(1);
        }
    }
}
