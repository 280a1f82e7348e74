using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>Widgets that belong to a place in the world.</summary>
public sealed class PlacedWidgetTests
{
    [Fact]
    public void APriceComesToThePlayersSideOnceItsSiteIsOpen()
    {
        using var level = new UiBench("""
            /Site:
              layer: PlayerTrigger
              BoxCollider: { size: 8 4 8, center: 0 1.6 0, isTrigger: true }
              LockedSite:
              CanvasViewTrigger: { reciever: ., canvas: /Price, offset: 2, canvasOffset: 0 1 0 }
              /Price: { Canvas: { mode: World }, /A:, /B:, /C: }
            /Player: { layer: Player, position: 20 0 0, BoxCollider: { size: 1 1 1 }, RigidBody:, ResourceCollector: }
            """);
        var (price, player) = (level.Get<Canvas>("Site/Price"), level.Scene.Find("Player")!.Transform);
        player.Position = new Vector3(3, 0, 2);
        level.Run(0.1f);
        Assert.False(price.Enabled);

        level.Get<LockedSite>("Site").Open();
        Assert.True(price.Enabled);
        Assert.Equal(new Vector3(1, 2.5f, 2), price.Transform.LocalPosition);
        level.Run(1);
        Assert.Equal(Vector3.One, price.Transform.LocalScale);
        player.Position = new Vector3(20, 0, 0);
        level.Run(0.5f);
        Assert.False(price.Enabled);
        player.Position = new Vector3(-3, 0, 1);
        level.Run(0.1f);
        Assert.Equal(new Vector3(-1, 2.5f, 0), price.Transform.LocalPosition);
    }

    [Fact]
    public void AWarningPointsToTheNearestEnemyOutOfSight()
    {
        using var level = UiBench.WithContent("""
            /Camera: { position: 0 20 -15, rotation: 50 0 0, Camera: { fieldOfView: 36, across: 36 }, LevelEye: }
            /Level: { Location: }
            /Screen:
              Canvas:
              /Frame: { Box: { anchor: Stretch, size: -200 -200 } }
              /Warning: { Box: { anchor: Center, size: 80 80 }, UIAlertButton: { icon: /Sign }, /Sign: { Box: { size: 80 80 }, UIAlertIcon: { rect: ~/Screen/Frame, arrow: /Arrow, arrowCanvasGroup: /Arrow }, /Arrow: { Group: } } }
            """);
        TestWorld.BeginSave();
        level.World.Instantiate(level.World.Content.FindPrefab("Hero")!);
        var sign = level.Scene.Find("Screen/Warning/Sign")!;
        Assert.False(sign.IsActive);
        var enemy = level.World.CreateObject("Crab").AddComponent<Enemy>();
        enemy.Transform.Position = new Vector3(40, 0, 0);
        level.Run(2);
        var arrow = sign.Find("Arrow")!;
        Assert.True(sign.IsActive);
        Assert.InRange(sign.Transform.LocalPosition.X, 395, 405);
        Assert.Equal(1, arrow.GetComponent<Group>()!.Alpha);
        Assert.Equal(new Vector2(1, 0), new Vector2(MathF.Round(arrow.Transform.Up.X), MathF.Round(arrow.Transform.Up.Y)));
        // It waits until great news have been read there.
        for (var (tick, air) = (0, new Rect(Vector2.Zero, new Vector2(5000))); tick < 12; tick++)
        {
            Airspace.Current.NoteHeadline(air);
            level.World.Tick();
        }
        Assert.Equal(0, arrow.GetComponent<Group>()!.Alpha);
        level.Run(0.2f);
        Assert.Equal(1, arrow.GetComponent<Group>()!.Alpha);
        // He is seen from the breast down.
        var camera = level.World.Find<IGameplayCamera>()!.Camera;
        for (enemy.Transform.Position = Vector3.Zero; camera.WorldToScreen(enemy.Transform.Position + Vector3.UnitY).Y < 0.94f * level.World.Platform.Window.Size.Y;)
            enemy.Transform.Position += Vector3.UnitZ / 4;
        level.Run(0.1f);
        Assert.Equal(0, arrow.GetComponent<Group>()!.Alpha);
        level.World.Destroy(enemy.SceneObject);
        level.World.Tick();
        Assert.False(sign.IsActive);
    }

    [Fact]
    public void NoPartOfTheWarningLiesOnTheHud()
    {
        using var level = UiBench.WithContent("""
            /Camera: { position: 0 20 -15, rotation: 50 0 0, Camera: { fieldOfView: 36, across: 36 }, LevelEye: }
            /Level: { Location: }
            /Screen:
              Canvas:
              /Card: { Box: { anchor: RightEdge, size: 180 0 }, HudPatch: }
              /Warning: { prefab: EnemyWarning, Box: { anchor: Stretch } }
            """);
        TestWorld.BeginSave();
        level.World.Instantiate(level.World.Content.FindPrefab("Hero")!);
        level.World.CreateObject("Crab").AddComponent<Enemy>().Transform.Position = new Vector3(40, 0, 0);
        level.Run(3);
        var tip = new AirPlace(AirRank.Tip);
        tip.Follow(level.Get<Box>("Screen/Warning/Sign/Arrow/Tip"));
        Assert.False(HudPatch.AnyCovers(tip.Room));
    }

    /// <summary>The news must not leave the window, even in the moment in which it grows a little and goes.</summary>
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1024, 768)]
    [InlineData(1080, 1920)]
    public void GreatNewsAreWrittenBetweenWhatStandsAtBothSides(int width, int height)
    {
        using var level = UiBench.WithContent("""
            /Screen:
              Canvas:
              /Card: { Box: { anchor: TopLeft, size: 100 900 }, HudPatch: }
              /Money: { Box: { anchor: TopRight, size: 100 900 }, HudPatch: }
              /News: { prefab: Announcer }
            """);
        level.Window.Size = new Vector2(width, height);
        level.Run(0.1f);
        var (news, text, card) = (level.Get<Announcer>("Screen/News"), level.Get<Text>("Screen/News/Text"), level.Get<Box>("Screen/Card"));
        var box = text.GetComponent<Box>()!;
        var place = new AirPlace(AirRank.Speech);
        foreach (var words in new[] { "A stone for the portal!", "Splendid!", "传送门的宝石！" })
        {
            card.Size = new Vector2(width > height ? 524 : 100, 900);
            news.Show(words, 1);
            level.Run(0.5f);
            AssertClear(words);
            // The next task may need more kinds of goods.
            card.Size += new Vector2(width > height ? 400 : 200, 0);
            for (var tick = 0; tick < 60 && news.SceneObject.IsActive; tick++)
            {
                level.World.Tick();
                AssertClear(words);
            }
            level.Run(1);
        }

        void AssertClear(string words)
        {
            place.Follow(box, Vector2.Min(text.Measure(words), box.Rect.Size));
            Assert.False(HudPatch.AnyCovers(place.Room), $"{words} lies on the card: {place.Room}");
        }
    }

    [Fact]
    public void TheHealthOfAFoeIsNotSeenBesideTheHud()
    {
        using var level = OpenFight();
        var foe = level.Scene.Find("Foe")!.Transform;
        var health = BaseHealthBar.Create(HealthBarType.Enemy, foe)!.GetComponent<Group>()!;
        level.Run(0.5f);
        Assert.Equal(1, health.Alpha);
        while (level.World.Find<IGameplayCamera>()!.Camera.WorldToScreen(foe.Position).X < level.World.Platform.Window.Size.X - 100 * level.World.Ui.Scale)
            foe.Position += Vector3.UnitX / 4;
        level.Run(0.5f);
        Assert.Equal(0, health.Alpha);
    }

    [Theory]
    [InlineData(HealthBarType.Enemy, 1)]
    [InlineData(HealthBarType.AnimalBlue, 0)]
    public void AFoesHealthLiesOnAPriceButTheWoolOfASheepDoesNot(HealthBarType type, float alpha)
    {
        using var level = OpenFight();
        Airspace.Current.Add(new AirPlace(AirRank.Card) { Room = new Rect(Vector2.Zero, level.Window.Size), IsTaken = true });
        var bar = BaseHealthBar.Create(type, level.Scene.Find("Foe")!.Transform)!.GetComponent<Group>()!;
        level.Run(0.5f);
        Assert.Equal(alpha, bar.Alpha);
    }

    [Fact]
    public void AButtonKeepsItsRoomWhileTheButtonsMoveOneByOne()
    {
        using var level = new UiBench("/Level:");
        var (first, second) = (new Rect(Vector2.Zero, Vector2.One), new Rect(new Vector2(5), new Vector2(6)));
        Airspace.Current.NoteButton(first);
        Airspace.Current.NoteButton(second);
        level.World.Tick();
        Airspace.Current.NoteButton(first);
        Assert.True(Airspace.Current.HasButton(second));
    }

    private static UiBench OpenFight()
    {
        var level = UiBench.WithContent("""
            /Camera: { position: 0 20 -15, rotation: 50 0 0, Camera: { fieldOfView: 36, across: 36 }, LevelEye: }
            /Level: { Location: }
            /Screen:
              Canvas:
              /Card: { Box: { anchor: RightEdge, size: 200 0 }, HudPatch: }
              /Pools: { prefab: FightHudPools }
            /Foe:
            """);
        TestWorld.BeginSave();
        return level;
    }
}
