using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class ExperienceBarTests : IDisposable
{
    private readonly PlayedLevel _level = new("TestGround");
    private readonly LevelProgressBar _bar;

    public ExperienceBarTests() => _bar = _level.World.Find<LevelProgressBar>(includeInactive: true)!;

    private (string Level, string Counter, float Fill) Shown => (
        _bar.SceneObject.Find("Badge/Level")!.GetComponent<Text>()!.Value, _bar.SceneObject.Find("Bar/Value")!.GetComponent<Text>()!.Value,
        MathF.Round(_bar.SceneObject.Find("Bar/Fill")!.GetComponent<Image>()!.Amount, 2));

    [Fact]
    public void ExperienceFliesInAndANewLevelBeginsAnEmptyBar()
    {
        Assert.Equal(("1", "0 / 50", 0), Shown);
        _level.Save.XP = 25;
        _level.Run(2);
        Assert.Equal(("1", "25 / 50", 0.5f), Shown);
        _level.Save.XP = 65;
        _level.Run(4);
        Assert.Equal(("2", "15 / 75", 0.2f), Shown);
    }

    [Fact]
    public void ATapOnTheBadgeBringsTheBarOut()
    {
        _level.WakeUp();
        _level.Walk(Key.Up, 0.1f);
        _level.Run(6);
        var bar = _bar.SceneObject.Find("Bar")!.GetComponent<Group>()!;
        Assert.Equal(0, bar.Alpha);
        _level.World.Ui.Press(_bar.SceneObject.Find("Badge")!.GetComponent<WakingTap>()!);
        _level.Run(0.5f);
        Assert.Equal(1, bar.Alpha);
    }

    [Fact]
    public void WhoReachesALevelInTheWorkshopIsToldWhenItsWindowIsClosed()
    {
        var glory = Location.Instance!.PlayerCharacter!.SceneObject.Find("Glory")!.GetComponent<ParticleSystem>()!;
        InventoryScreen.Show();
        _level.Run(0.5f);
        _level.Save.XP = 65;
        _level.Run(4);
        Assert.Equal(("2", 0, false), (Shown.Level, Moments.Current.HeadlineRest, glory.Count > 0));
        UIScreenLayout.FindScreen<InventoryScreen>()!.Close();
        _level.Run(0.5f);
        Assert.True(Moments.Current.HeadlineRest > 0 && glory.Count > 0);
    }

    [Fact]
    public void ANewLevelIsToldWhenTheCameraIsBackFromWhatItShows()
    {
        _level.WakeUp();
        _level.Walk(Key.Up, 0.1f);
        var camera = GameplayCamera.Instance!;
        camera.FocusTarget(_level.Session, _level.World.CreateObject("Boss").Transform, 0, 6);
        _level.Save.XP = 65;
        _level.Run(4);
        Assert.Equal((true, "2", 0), (camera.IsAway, Shown.Level, Moments.Current.HeadlineRest));
        Assert.True(_level.World.RunUntil(() => !camera.IsAway, 6));
        _level.Run(0.1f);
        Assert.True(Moments.Current.HeadlineRest > 0);
    }

    [Fact]
    public void ANewLevelIsToldBeforeTheCameraLeavesForTheNextTask()
    {
        _level.WakeUp();
        _level.Walk(Key.Up, 0.1f);
        var (camera, task) = (GameplayCamera.Instance!, _level.World.CreateObject("Task").Transform);
        task.Position = _level.Hero.Position + 40 * Vector3.UnitX;
        _level.Save.XP = 65;
        camera.FocusTarget(_level.Session, task, 0.5f, 1);
        Assert.True(_level.World.RunUntil(static () => Moments.Current.HeadlineRest > 0, 2));
        Assert.False(camera.IsAway);
        Assert.True(_level.World.RunUntil(() => camera.IsAway, 3));
        Assert.Equal(0, Moments.Current.HeadlineRest);
    }

    [Fact]
    public void ANewLevelIsToldThoughMoreIsGainedBeforeTheBarIsFull()
    {
        _level.WakeUp();
        _level.Save.XP = 60;
        _level.Run(0.5f);
        _level.Save.XP = 70;
        Assert.True(_level.World.RunUntil(static () => Moments.Current.HeadlineRest > 0, 2));
    }

    /// <summary>At home there is no bar.</summary>
    /// <param name="talk">Seconds for which somebody speaks before the hero goes in. The joy over the new level waits for the end of that.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void ALevelThatWasReachedAtHomeOrAtItsDoorIsToldOutside(float talk)
    {
        _level.WakeUp();
        var speech = talk > 0 ? Message.Create(null, "crab_talk_key") : null;
        if (talk > 0)
            _level.Save.XP = 65;
        _level.Run(talk);
        GameHudManager.Instance.NewIslandWasLoaded(hideProgressBar: true);
        speech?.HideAndDestroy();
        _level.Save.XP = 65;
        Assert.False(_level.World.RunUntil(static () => Moments.Current.HeadlineRest > 0, 3));
        GameHudManager.Instance.NewIslandWasLoaded(hideProgressBar: false);
        Assert.True(_level.World.RunUntil(static () => Moments.Current.HeadlineRest > 0, 2));
    }

    [Fact]
    public void AFurtherGainDuringTheFlashEndsWhereTheSaveIs()
    {
        _level.Save.XP = 60;
        _level.Run(1.8f);
        _level.Save.XP = 80;
        _level.Run(4);
        Assert.Equal(("2", "30 / 75", 0.4f), Shown);
        Assert.Equal(Vector3.One, _bar.Transform.LocalScale);
    }

    [Fact]
    public void TheLeapingBadgeIsSeenWholeAndLeavesTheNameOfTheTaskReadable()
    {
        var card = _level.World.Find<TaskCard>(includeInactive: true)!;
        var badge = _bar.SceneObject.Find("Badge")!.GetComponent<Box>()!;
        _level.Save.XP = 65;
        Assert.True(_level.World.RunUntil(() => badge.Transform.LocalScale.X > 1.5f, 4));
        _level.Run(0.3f);
        Span<Vector3> round = stackalloc Vector3[4], name = stackalloc Vector3[4];
        badge.GetCorners(round);
        card.SceneObject.Find("Task/Name")!.GetComponent<Box>()!.GetCorners(name);
        var (left, top) = (name[0].X, name[1].Y);
        Assert.True(badge.GetComponent<Canvas>()!.Order > card.GetComponentInParent<Canvas>()!.Order);
        Assert.True(Vector2.Distance(new Vector2(left, top), new Vector2(round[0].X + round[2].X, round[0].Y + round[2].Y) / 2) > (round[2].X - round[0].X) / 2);
    }

    [Fact]
    public void ALevelStoneShowsWhatItStillCosts()
    {
        _level.Save.LockXPProduct = "XPLock1";
        _level.Save.AddResource("XPLock1Purchase", ResourceType.Sapphire, 1, "test");
        _level.Run(0.1f);
        var stone = _level.World.Find<LevelProgressLock>(includeInactive: true)!;
        Assert.True(stone.SceneObject.IsActive);
        Assert.Equal("2", stone.SceneObject.Find("Price")!.GetComponent<Text>()!.Value);
        _level.Save.PurchaseProduct("XPLock1Purchase");
        _level.Save.LockXPProduct = null;
        Assert.False(stone.SceneObject.IsActive);
    }

    [Fact]
    public void AHeroWhoCannotFightHasNoLevelOfHisOwnWhateverIsAppliedAnew()
    {
        var own = _level.World.Find<PlayerLevelProgressBar>(includeInactive: true)!.SceneObject;
        Assert.False(own.IsActive);
        GameSettings.Instance.ReapplyUpgradeDescriptorInstances();
        Assert.False(own.IsActive);
        _level.Save.UnlockUpgrade(UpgradeType.PlayerAttackPower);
        Assert.True(own.IsActive);
    }

    public void Dispose() => _level.Dispose();
}
