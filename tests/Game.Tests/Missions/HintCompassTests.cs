using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>When the compass is seen, and where it points.</summary>
public sealed class HintCompassTests
{
    [Fact]
    public void TheCompassShowsTheWayOnlyWhileTheArrowIsOutOfThePicture()
    {
        using var level = new PlayedLevel();
        var player = new Player(level);
        player.Begin();
        player.PlayMission();
        level.Save.Backpack.AddResource(ResourceType.Wood, 20, "test");
        player.Rest(4);
        var compass = level.World.Find<HintCompass>()!;
        player.WalkTo(new Vector3(9, 0, 0));
        Assert.InRange(Vector2.Dot(compass.Direction, Vector2.Normalize(new Vector2(-1, 0.7f))), 0.9f, 1);
        player.WalkTo(new Vector3(0, 0, 6));
        Assert.Equal(default, compass.Direction);
    }

    /// <param name="least">The least that the compass may point to the right, from -1 for left to 1 for right; the next is the most.</param>
    [Theory]
    [InlineData("Dynamic-PurchaseCell-Cell_10", 14.2f, 4.35f, 0.3f, 0.9f)]      // the way to the flag on his right begins with a step to the left, around a rock
    [InlineData("Build_Museum", 26, 24, -1, -0.3f)]                             // he sees the site from behind the tower, but between them are a fence and the sea
    public void TheCompassPointsAtAGoalInThePictureUnlessTheWayLeadsBack(string mission, float x, float z, float least, float most)
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo(mission);
        var player = new Player(level);
        player.Begin();
        level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 1000);
        foreach (var part in level.Task.WantedGoods)
            level.Save.Backpack.AddResource(part.Type, part.Count, "test");
        player.Rest(4);
        level.Warp(new Vector3(x, 0, z));
        player.Rest(1);
        Assert.InRange(level.World.Find<HintCompass>()!.Direction.X, least, most);
    }

    /// <summary>The player stands there to read what the workshop holds.</summary>
    [Theory]
    [InlineData(-30, 0)]
    [InlineData(-30, -8)]
    [InlineData(30, 0)]
    public void TheCompassCoversNoCardOfAWorkshop(float east, float north)
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo("Dynamic-CollectResource-WoodenPlank-20");
        var player = new Player(level);
        player.Begin();
        player.Rest(4);
        level.Warp(MillWork.FindPad(Mills.Find(ResourceType.WoodenPlank)!).Position + new Vector3(2.7f, 0, 0.5f));
        player.Rest(4);
        level.World.Find<HintArrow>()!.Initialize(level.Hero.Position + new Vector3(east, 0, north));
        player.Rest(1);
        var needle = level.World.Find<HintCompass>()!.SceneObject.Find("Needle")!;
        Assert.Equal(1, needle.GetComponent<Group>()!.Alpha);
        var (middle, half) = (needle.GetComponentInParent<Canvas>()!.GetScreenPoint(needle.Transform.Position), new Vector2(35));
        var cards = level.World.FindAll<LivelyCard>().FindAll(static card => card.SceneObject.Name == "Stock" && card.GetComponent<Group>()!.Alpha == 1);
        Assert.Equal(2, cards.Count);
        foreach (var box in cards.ConvertAll(static card => card.GetComponent<Box>()!))
            Assert.False(new Rect(See(box, box.Rect.Min), See(box, box.Rect.Max)).Overlaps(new Rect(middle - half, middle + half)), $"It covers {box.SceneObject.Path}.");

        static Vector2 See(Box box, Vector2 corner)
        {
            var seen = GameplayCamera.Instance!.Camera.WorldToScreen(box.Transform.TransformPoint(new Vector3(corner, 0)));
            return new Vector2(seen.X, seen.Y);
        }
    }

    [Fact]
    public void TheCompassRatherHidesThanCoversTheRewardOnTheTaskCard()
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo("Dynamic-CollectResource-WoodenPlank-20");
        var player = new Player(level);
        player.Begin();
        player.Rest(4);
        level.World.Find<HintArrow>()!.Initialize(level.Hero.Position + new Vector3(-30, 0, 24));
        var needle = level.World.Find<HintCompass>()!.SceneObject.Find("Needle")!;
        player.Rest(1);
        Assert.Equal(1, needle.GetComponent<Group>()!.Alpha);
        // Somebody speaks right beside the card.
        Airspace.Current.Add(new AirPlace(AirRank.Speech) { IsTaken = true, Room = new Rect(new Vector2(430, 0), new Vector2(1280, 720)) });
        player.Rest(1);
        Assert.Equal(0, needle.GetComponent<Group>()!.Alpha);
    }

    [Fact]
    public void TheCompassTurnsToAnotherWayAndDoesNotJump()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-CollectResource-WoodenPlank-20");
        var player = new Player(level);
        player.Begin();
        player.Rest(4);
        var (arrow, compass) = (level.World.Find<HintArrow>()!, level.World.Find<HintCompass>()!);
        arrow.Initialize(level.Hero.Position + new Vector3(30, 0, 0));
        player.Rest(1);
        var way = compass.Direction;
        arrow.Initialize(level.Hero.Position - new Vector3(30, 0, 0));
        for (var (tick, last) = (0, way); tick < 60; tick++, last = compass.Direction)
        {
            level.World.Tick();
            Assert.InRange(Vector2.Dot(last, compass.Direction), 0.8f, 1.01f);
        }
        Assert.InRange(Vector2.Dot(way, compass.Direction), -1.01f, 0);
    }

    [Fact]
    public void TheCompassShowsTheWayToABridgeEvenWithThePortalInThePicture()
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(540, 1170) } });
        level.SkipTo("SetPortalStone_Red");
        var player = new Player(level);
        player.Begin();
        player.Rest(4);
        var portal = level.Goal;
        level.Warp(portal - new Vector3(3, 0, 15));
        player.Rest(2);
        Assert.InRange(level.World.Find<HintCompass>()!.Direction.X, 0.3f, 1);
    }
}
