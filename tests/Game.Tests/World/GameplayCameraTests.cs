using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class GameplayCameraTests : IDisposable
{
    private readonly PlayedLevel _level;
    private readonly GameplayCamera _camera;
    private readonly SceneObject _place;

    public GameplayCameraTests()
    {
        _level = new PlayedLevel("TestGround");
        _level.WakeUp();
        _level.Walk(Key.Up, 0.1f);
        _level.Run(3);
        _camera = GameplayCamera.Instance!;
        _place = _level.World.CreateObject("Place");
        _place.Transform.Position = new Vector3(18, 0, 6);
    }

    private Vector3 Seen => _camera.Transform.Position + _camera.Transform.Forward * (_camera.Transform.Position.Y / -_camera.Transform.Forward.Y);

    [Fact]
    public void ItShowsAPlaceAndComesBackToTheHero()
    {
        var calls = new List<string>();
        _camera.FocusTarget(_level.Session, _place.Transform, 0.2f, 0.5f, () => calls.Add("there"), () => calls.Add("back"));
        // While it is busy it answers others at once, and stays.
        _camera.FocusTarget(_level.Game, _level.Hero, 0, 0, () => calls.Add("no"), () => calls.Add("thanks"));
        Assert.Equal(["no", "thanks"], calls);
        _level.Run(1.4f);
        Assert.True(Vector3.Distance(Seen, _place.Transform.Position) < 0.5f, $"It looks at {Seen}.");
        _level.Run(2);
        Assert.Equal(["no", "thanks", "there", "back"], calls);
        AssertFollows();
    }

    /// <summary>Only a camera move that belongs to a story holds the hero.</summary>
    [Theory]
    [InlineData(0.2f, false, true)]
    [InlineData(0, true, true)]
    [InlineData(0, false, false)]
    public void WhoSetsOutWhileItShowsNewsOrWhatHeAskedForWalksAtOnceAndItComesAfterHim(float delay, bool isAsked, bool isFree)
    {
        _camera.FocusTarget(_level.Session, _place.Transform, delay, 2, isAsked: isAsked);
        _level.Run(1);
        Assert.True(_camera.IsShowing);
        var start = _level.Hero.Position;
        _level.Walk(Key.Left, 0.5f);
        Assert.Equal((isFree, !isFree), (Vector3.Distance(start, _level.Hero.Position) > 0.5f, _camera.IsShowing));
        _level.Run(isFree ? 1 : 4);
        AssertFollows();
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(1.5f)]
    public void AShortPullCallsItBackFromALookOnTheWay(float time)
    {
        var (flower, isThere) = (_level.World.CreateObject("Flower").Transform, false);
        flower.Position = new Vector3(-30, 0, 6);
        _camera.StartRoutine(_camera.Glance(flower));
        _camera.FocusTarget(_level.Session, _place.Transform, 0.2f, 2, () => isThere = true);
        Assert.True(_level.World.RunUntil(() => _camera.IsShowing, 2));
        _level.Run(time);
        Assert.Equal((true, false), (_camera.IsShowing, isThere));
        _level.Walk(Key.Left, 0.1f);
        _level.Run(0.6f);
        AssertFollows();
    }

    [Fact]
    public void WhatIsSaidElsewhereDoesNotLieOnThePicture()
    {
        var message = Message.Create(Location.Instance!.PlayerCharacter!.MessageAnchor, "Hello!");
        _level.Run(0.5f);
        var place = message.Transform.LocalPosition;
        _place.Transform.Position = new Vector3(60, 0, 6);
        _camera.FocusTarget(_level.Session, _place.Transform, 0, 0.5f);
        _level.Run(1.2f);
        Assert.False(message.Transform.Parent!.GetComponent<Box>()!.Rect.Contains(message.Transform.LocalPosition.AsVector2()));
        _level.Run(3);
        Assert.Equal(place.X, message.Transform.LocalPosition.X, 1f);
    }

    [Fact]
    public void SpeechMakesRoomForAHeadline()
    {
        var message = Message.Create(Location.Instance!.PlayerCharacter!.MessageAnchor, "Hello!");
        _level.Run(0.5f);
        var place = message.Transform.LocalPosition;
        AnnounceOver(message);
        _level.Run(1);
        Assert.False(message.Transform.Parent!.GetComponent<Box>()!.Rect.Contains(message.Transform.LocalPosition.AsVector2()));
        _level.Run(1);
        Assert.Equal((false, place.X), (GameHudManager.Instance.Announcer.SceneObject.IsActive, message.Transform.LocalPosition.X));
    }

    [Fact]
    public void AButtonMakesRoomForAHeadlineAndStaysBehindWhileTheCameraIsAway()
    {
        var button = UpgradeControlButton.Create(Location.Instance!.PlayerCharacter!.MessageAnchor);
        _level.Run(0.5f);
        var face = button.GetComponentInChildren<Group>()!;
        Assert.Equal((1, true), (face.Alpha, face.IsInteractable));
        AnnounceOver(button);
        _level.Run(1);
        Assert.Equal((0, false), (face.Alpha, face.IsInteractable));
        _level.Run(2);
        Assert.Equal((1, true), (face.Alpha, face.IsInteractable));

        _camera.FocusTarget(_level.Session, _place.Transform, 0, 0.5f);
        _level.Run(1);
        Assert.Equal((0, false), (face.Alpha, face.IsInteractable));
        _level.Run(2.5f);
        Assert.Equal((1, true), (face.Alpha, face.IsInteractable));
    }

    /// <summary>Without that, half of a bubble or sign would look out behind the window.</summary>
    [Fact]
    public void AllThatFloatsMakesRoomForAWindow()
    {
        var speaker = _level.World.CreateObject("Speaker").Transform;
        speaker.Position = _level.Hero.Position + new Vector3(-2, 0, -3);
        _place.Transform.Position = _level.Hero.Position + new Vector3(2, 0, -3);
        var (message, button, sign) = (Message.Create(speaker, "Hello!"), UpgradeControlButton.Create(_place.Transform), new AirPlace(AirRank.Sign));
        _level.Run(0.5f);
        sign.Follow(button.GetComponentInChildren<Group>()!.GetComponent<Box>()!);
        Assert.Equal((true, true, true), Look());
        var window = UpgradePopup.Create(UpgradeType.SawmillCapacity);
        _level.Run(1);
        Assert.Equal((false, false, false), Look());
        window.Hide();
        _level.Run(1);
        Assert.Equal((true, true, true), Look());

        (bool, bool, bool) Look() =>
            (message.Transform.Parent!.GetComponent<Box>()!.Rect.Contains(message.Transform.LocalPosition.AsVector2()), button.IsSeen, Airspace.Current.HasRoom(sign));
    }

    [Fact]
    public void ATouchElsewhereClosesTheUpgradeOfABuilding()
    {
        var window = UpgradePopup.Create(UpgradeType.SawmillCapacity);
        _level.Run(1);
        foreach (var place in (Vector2[])[UiFocus.PlaceOf(window.GetComponentInChildren<UpgradeElement>()!).Center, new(20, 500)])
        {
            Assert.True(window.IsOpen);
            _level.World.Input.PressPointer(PointerChange.Mouse, place);
            _level.Run(0.1f);
            _level.World.Input.ReleasePointer(PointerChange.Mouse, place);
            _level.Run(0.1f);
        }
        Assert.False(window.IsAlive() && window.IsOpen);
    }

    /// <summary>The player may be about to press a button, but needs the arrows for the fight.</summary>
    [Fact]
    public void AWindowStaysWhenAFoeAttacksUntilAnArrowLeadsOutOfIt()
    {
        _level.Walk(Key.Left, 0.1f);
        var window = UpgradePopup.Create(UpgradeType.SawmillCapacity);
        _level.Run(1);
        _level.Walk(Key.Down, 0.1f);
        AIEnemy.Create(AIEnemyType.Slime, _level.Hero.Position + Vector3.UnitX, Quaternion.Identity, disableDrop: true);
        _level.Run(1);
        Assert.True(window.IsOpen);
        _level.Walk(Key.Up, 0.1f);
        Assert.False(window.IsAlive() && window.IsOpen);
    }

    [Fact]
    public void AButtonGlidesOverTheHeadOfWhoPassesBehindIt()
    {
        const float Reach = 4, Pace = 0.07f, MostStep = 25;         // metres, the same in a tick, and units
        var place = _place.Transform;
        place.Position = _level.Hero.Position + new Vector3(-Reach, 1, -0.5f);
        var button = UpgradeControlButton.Create(place);
        var (face, screen, air) = (button.GetComponentInChildren<Group>()!.GetComponent<Box>()!, button.Transform.Parent!.GetComponent<Box>()!, new AirPlace(AirRank.Card));
        _level.Run(0.5f);
        var lift = 0f;
        for (var way = -Reach; way < Reach; way += Pace)
        {
            place.Position += Vector3.UnitX * Pace;
            _level.World.Tick();
            Helpers.WorldToScreenPoint(place.Position, screen, out var own);
            var last = lift;
            lift = button.Transform.LocalPosition.Y - own.Y;
            Assert.InRange(lift - last, -MostStep, MostStep);
            air.Follow(face);
            Assert.False(MathF.Abs(way) < 0.5f && air.Room.Overlaps(Airspace.Current.HeroRoom), $"It lies on him at {way}.");
        }
        Assert.Equal(0, lift, 1f);
    }

    [Fact]
    public void APriceIsShownOnlyWhereItsSiteIs()
    {
        var site = _level.World.FindAll<LimitedResourceReceiver>().First(site => site.ProductId == "FlagStuff");
        site.IsLockedByTutorial = true;
        HintArrow.Create(site.Transform.Position);
        _place.Transform.Position = site.Transform.Position + new Vector3(40, 0, 0);
        _camera.FocusTarget(_level.Session, _place.Transform, 0, 0.5f);
        _level.Run(1.3f);
        Assert.Equal((true, null), (_camera.IsShowing, Airspace.Current.Site));
        _level.Run(3);
        _camera.FocusTarget(_level.Session, site.Transform, 0, 0.5f);
        _level.Run(1.3f);
        Assert.Equal((true, site), (_camera.IsShowing, Airspace.Current.Site));
        _level.Run(3);
        var tree = _level.World.FindAll<ResourceEmitter>()[0].Transform;
        tree.Position = site.Transform.Position + new Vector3(-3, 0, 0);
        _camera.FocusTarget(_level.Session, tree, 0, 0.5f);
        _level.Run(1.3f);
        Assert.Equal((true, null), (_camera.IsShowing, Airspace.Current.Site));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NothingHurtsTheHeroUntilItIsBack(bool leans)
    {
        var health = Location.Instance!.PlayerCharacter!.Health;
        var full = health.Value;
        if (leans)
            _camera.Lean(_place.Transform.Position, 0.3f, 0, 0.5f, 1, 0.5f);
        else
            _camera.FocusTarget(_level.Session, _place.Transform, 0, 0.5f);
        _level.Run(1);
        health.TakeDamage(null, 10, critical: false, respawnAtNearestPoint: false);
        Assert.Equal(full, health.Value);
        _level.Run(3);
        health.TakeDamage(null, 10, critical: false, respawnAtNearestPoint: false);
        Assert.Equal(full - 10, health.Value);
    }

    [Fact]
    public void ItStaysWhereThePlaceIsSeenAnywayUnlessThePlayerAsks()
    {
        _place.Transform.Position = _level.Hero.Position + new Vector3(3, 0, 2);
        var calls = new List<string>();
        _camera.FocusTarget(_level.Session, _place.Transform, 0.2f, 0.5f, () => calls.Add("there"), () => calls.Add("back"));
        _level.Run(0.3f);
        Assert.Equal(["there", "back"], calls);
        Assert.True(Joystick.Instance!.Enabled);

        _camera.FocusTarget(_level.Session, _place.Transform, 0, 0.5f);
        _level.Run(1.2f);
        Assert.True(Vector3.Distance(Seen, _place.Transform.Position) < 0.5f, $"It looks at {Seen}.");
    }

    [Fact]
    public void NewsWaitUntilNoScreenHidesThem()
    {
        var isThere = false;
        VipStoreScreen.Show(new VipStoreScreen.Parameters("test"));
        _camera.FocusTarget(_level.Session, _place.Transform, 0.2f, 0.5f, () => isThere = true);
        _level.Run(3);
        Assert.False(isThere);
        _level.World.Input.Hold(Key.Escape);
        _level.Run(0.1f);
        _level.World.Input.Release(Key.Escape);
        _level.Run(2);
        Assert.True(isThere);
    }

    [Fact]
    public void NewsWaitForAJoyAndItsHeadline()
    {
        Moments.Current.Begin(MomentRank.Land, 1);
        _camera.FocusTarget(_level.Session, _place.Transform, 0.2f, 0.5f);
        _level.Run(0.8f);
        Moments.Announce("Home", 1);
        _level.Run(1);
        Assert.False(_camera.IsAway);
        _level.Run(1);
        Assert.True(_camera.IsShowing);
    }

    [Fact]
    public void WhoAsksWhileHeWalksStandsAndLooks()
    {
        _level.World.Input.Hold(Key.Left);
        _level.Run(0.5f);
        _camera.FocusTarget(_level.Session, _place.Transform, 0, 1, isAsked: true);
        _level.Run(0.1f);
        var start = _level.Hero.Position;
        _level.Run(1.4f);
        Assert.Equal((true, start), (_camera.IsShowing, _level.Hero.Position));
        // On its way home it follows him already.
        _level.Run(1);
        _level.World.Input.Release(Key.Left);
        Assert.NotEqual(start, _level.Hero.Position);
    }

    [Fact]
    public void NewsDoNotTakeTheReinsFromWhoWalks()
    {
        var calls = new List<string>();
        _place.Transform.Position = new Vector3(60, 0, 6);
        _camera.FocusTarget(_level.Session, _place.Transform, 0.2f, 0.5f, () => calls.Add("there"), () => calls.Add("back"));
        _level.Walk(Key.Left, 0.5f);
        Assert.Equal((false, "there back"), (_camera.IsAway, string.Join(' ', calls)));
    }

    [Fact]
    public void ItComesBackAlsoWhenTheOneWhoAskedIsGone()
    {
        var finished = false;
        var starter = _level.World.CreateObject("Starter").AddComponent<CameraTarget>();
        _camera.FocusTarget(starter, _place.Transform, 0, 5, null, () => finished = true);
        _level.Run(1.5f);
        _level.World.Destroy(starter.SceneObject);
        _level.Run(1);
        Assert.False(finished);
        AssertFollows();
        _camera.FocusTarget(_level.Session, _place.Transform, 0, 0, null, () => finished = true);
        _level.Run(2.5f);
        Assert.True(finished);
    }

    [Fact]
    public void AStoryIsShownItsPlaceInAnyCaseAndMayEndBeforeItIsTold()
    {
        _place.Transform.Position = _level.Hero.Position + new Vector3(3, 0, 2);
        var story = _level.World.CreateObject("Story").AddComponent<CameraTarget>();
        story.StartRoutine(_camera.FocusTargetCoroutine(_place.Transform, 0.2f, 5));
        _level.Run(1.4f);
        Assert.True(Vector3.Distance(Seen, _place.Transform.Position) < 0.5f, $"It looks at {Seen}.");
        _level.World.Destroy(story.SceneObject);
        _level.Run(1);
        AssertFollows();
    }

    [Fact]
    public void TheShorterSideOfTheWindowAlwaysSeesTheSame()
    {
        var window = (HeadlessWindow)_level.World.Platform.Window;
        var told = new List<float>();
        _camera.FovChanged += told.Add;
        foreach (var size in (Vector2[])[new(1600, 900), new(900, 1600), new(1000, 1000)])
        {
            window.Size = size;
            _level.Run(0.1f);
            var upright = _camera.Camera.FieldOfView;
            var shorter = size.X < size.Y ? GameplayCamera.CalculateHorizontalFov(upright, size.X / size.Y) : upright;
            Assert.Equal(36, shorter, 0.05f);
        }
        Assert.Equal(3, told.Count);
    }

    [Fact]
    public void TheBoxOfALevelKeepsTheHeroInANarrowPicture()
    {
        using var hall = new PlayedLevel("Intro_3_Dungeon");
        ((HeadlessWindow)hall.World.Platform.Window).Size = new Vector2(720, 1280);
        hall.Run(1);
        hall.Hero.GetComponent<NavAgent>()!.Warp(new Vector3(-11, 0, -2.6f));
        hall.Run(1);
        Assert.True(GameplayCamera.Instance!.IsInPicture(hall.Hero.Position, 0.1f));
    }

    [Fact]
    public void TheWholeHeroIsSeenAtTheEndOfAPier()
    {
        using var island = new PlayedLevel("DistantIsland_52_Bamboo");
        island.Run(1);
        island.Hero.GetComponent<NavAgent>()!.Warp(island.World.Find<ShipGate>()!.Trigger!.Transform.Position - 1.4f * Vector3.UnitZ);
        island.Run(1);
        Assert.True(GameplayCamera.Instance!.IsInPicture(island.Hero.Position - Vector3.UnitZ));
    }

    [Fact]
    public void WhoRunsIntoALevelIsShownThingsFromAsFarAsHeIsFollowed()
    {
        using var hall = new PlayedLevel("Intro_4_1_Castle_Entering");
        hall.Walk(Key.Up, 1.5f);
        var camera = GameplayCamera.Instance!;
        Assert.True(camera.IsShowing);
        Assert.All(hall.World.FindAll<IntroCastleGate>(), door => Assert.True(camera.IsInPicture(door.Transform.Position)));
    }

    public void Dispose() => _level.Dispose();

    private static void AnnounceOver(Component covered)
    {
        var news = GameHudManager.Instance.Announcer;
        var (box, headline) = (covered.GetComponent<Box>()!, news.GetComponent<Box>()!);
        headline.Position += (covered.Transform.Position - news.Transform.Position).AsVector2() + box.Rect.Center - headline.Rect.Center;
        Moments.Announce("Level 2!", 1);
    }

    private void AssertFollows()
    {
        Assert.Same(_level.Hero.GetComponent<PlayerCharacter>(), _camera.Target);
        Assert.True(Joystick.Instance!.Enabled);
        _level.Walk(Key.Left, 0.5f);
        _level.Run(0.2f);
        Assert.Equal(_level.Hero.Position.X, Seen.X, 0.2f);
    }
}
