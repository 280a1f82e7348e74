using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>What is written over the island must stay readable.</summary>
public sealed class ReadingTests : IDisposable
{
    private readonly PlayedLevel _level = new();

    public ReadingTests()
    {
        _level.HearStory();
        _level.WakeUp();
        _level.WakeUp();
        Assert.True(_level.Session.IsRunning);
    }

    public void Dispose() => _level.Dispose();

    [Fact]
    public void WhatIsTakenIsOneNumberForEachKindThatCountsOn()
    {
        void Take(params (ResourceType Type, int Amount)[] pickups)
        {
            foreach (var (type, amount) in pickups)
            {
                var pickup = Resource.Create(type, _level.Hero.Position, amount, ResourceBehaviourType.Static, "test");
                Assert.True(_level.World.RunUntil(() => pickup.WasCollected, 3));
            }
        }
        static int[] Numbers() => [.. CollectResourceCounterFactory.Instance.ActiveProducts.Select(counter => counter.Value).Order()];

        Take((ResourceType.Wood, 1), (ResourceType.Wood, 2), (ResourceType.Stone, 5));
        Assert.Equal([3, 5], Numbers());
        _level.Run(0.5f);
        Take((ResourceType.Stone, 4));
        Assert.Equal([3, 9], Numbers());
        _level.Run(1.6f);
        Assert.Empty(Numbers());

        // Nor do the coins of a chest become a long list while he pays.
        _level.Visit(IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_02")[0].Transform);
        _level.Run(1);
        Assert.Equal(Business.Pay, Doings.Current.Business);
        for (var coins = 1; coins <= 5; coins++)
        {
            Take((ResourceType.Money, 2));
            Assert.Equal([2 * coins], Numbers());
            _level.Run(0.05f);
        }
    }

    [Fact]
    public void NumbersOfTwoWhoWorkSideBySideStayApart()
    {
        var helper = _level.World.Instantiate(_level.World.Content.FindPrefab("Worker")!).GetComponent<ResourceCollector>()!;
        helper.Transform.Position = _level.Hero.Position + 0.3f * Vector3.UnitX;
        CollectResourceCounter.Create(_level.Hero.GetComponent<ResourceCollector>()!, 12);
        CollectResourceCounter.Create(helper, 23);
        _level.Run(0.5f);
        var rooms = CollectResourceCounterFactory.Instance.ActiveProducts.Select(static counter =>
        {
            var place = new AirPlace(AirRank.Gain);
            place.Follow(counter.SceneObject.Find("Row")!.GetComponent<Box>()!);
            return place.Room;
        }).ToArray();
        Assert.Equal((2, false), (rooms.Length, rooms[0].Overlaps(rooms[1])));
    }

    [Theory]
    [InlineData(1280, 720, 1)]
    [InlineData(1280, 720, -1)]
    [InlineData(540, 1170, -1)]
    public void WhatHeGainsInAFightLeavesHisHealthFree(int width, int height, int foe)
    {
        using var level = new PlayedLevel("Level", platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(width, height) } });
        level.HearStory();
        level.WakeUp();
        var (hero, slime) = (level.Hero.GetComponent<ResourceCollector>()!, AIEnemy.Create(AIEnemyType.Slime, level.Hero.Position + new Vector3(1.5f * foe, 0, 2), Quaternion.Identity, disableDrop: true));
        level.Hero.GetComponent<CharacterHealth>()!.TakeDamage(slime.Health!, 1, critical: false, respawnAtNearestPoint: false);
        level.Run(0.3f);
        CollectResourceCounter.Create(hero, 12);
        CollectResourceCounter.Create(hero, 23);
        level.Run(0.3f);
        var bar = level.World.FindAll<HealthBar>().Single(static bar => bar.Type == HealthBarType.Player);
        var rooms = CollectResourceCounterFactory.Instance.ActiveProducts.Select(static counter => RoomOf(counter.SceneObject.Find("Row")!)).ToList();
        Assert.Equal(2, rooms.Count);
        Assert.All(rooms, room => Assert.False(room.Overlaps(RoomOf(bar.SceneObject)) || room.Overlaps(RoomOf(bar.SceneObject.Find("Level")!))));

        static Rect RoomOf(SceneObject widget)
        {
            var place = new AirPlace(AirRank.Gain);
            place.Follow(widget.GetComponent<Box>()!);
            return place.Room;
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.4f)]
    public void TwoGainsThatAreToldAtOnePlaceStayApart(float secondsApart)
    {
        var hud = GameHudManager.Instance.Transform;
        var first = ChangeFlyingCounter.Create(12, hud.Position, hud)!;
        _level.Run(secondsApart);
        var second = ChangeFlyingCounter.Create(23, hud.Position, hud)!;
        for (; first.SceneObject.IsActive; _level.World.Tick())
            Assert.True(MathF.Abs(first.Transform.LocalPosition.Y - second.Transform.LocalPosition.Y) > 60);
    }

    [Fact]
    public void APriceThatNoMissionAsksForShowsWhenTheHeroComes()
    {
        var site = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_02")[0];
        float AlphaFrom(float metres)
        {
            _level.Hero.GetComponent<NavAgent>()!.Warp(site.Transform.Position - metres * Vector3.UnitX);
            _level.Run(2);
            return site.Canvas.GetComponent<Group>()!.Alpha;
        }

        Assert.InRange(AlphaFrom(4), 0, 0.05f);
        Assert.Equal(1, AlphaFrom(1));
    }

    /// <summary>The card of a stock must stand on the side of its own pad, or it would seem to belong to the other one.</summary>
    [Fact]
    public void BetweenTwoFactoriesEachStockIsShownOnTheSideOfItsPad()
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo("Build_Armory");
        new Player(level).Begin();
        level.Run(6);
        var pads = level.World.FindAll<ResourceExchangeTrigger>();
        var (planks, stones) = (pads.Find(static pad => pad.GetComponent<EntityId>()?.Id == "WoodFactoryOut")!, pads.Find(static pad => pad.GetComponent<EntityId>()?.Id == "StoneFactoryIn")!);
        planks.ResourceStorage.AddResource(ResourceType.WoodenPlank, 100, force: true);
        level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 0);             // he leaves them there
        level.Hero.GetComponent<NavAgent>()!.Warp((planks.Transform.Position + stones.Transform.Position) / 2);
        level.Run(2);
        Assert.True(MiddleOf(planks) < level.Hero.Position.X, "The planks are shown on the side of the stones.");
        Assert.True(MiddleOf(stones) > level.Hero.Position.X, "The stones are shown on the side of the planks.");

        static float MiddleOf(ResourceExchangeTrigger pad)
        {
            var card = pad.GetComponentInChildren<LivelyCard>()!;
            Assert.Equal((1, false), (card.GetComponent<Group>()!.Alpha, card.SceneObject.Find("Tail")!.GetComponent<Image>()!.Enabled));
            return card.Transform.TransformPoint(new Vector3(card.GetComponent<Box>()!.Rect.Center, 0)).X;
        }
    }

    [Fact]
    public void ASignGivesWayToEachButtonThatHangsBeforeIt()
    {
        var sign = _level.World.Instantiate(_level.World.Content.FindPrefab("WorldCard")!);
        sign.Transform.Position = _level.Hero.Position + 2 * Vector3.UnitX;
        _level.Run(1.5f);
        Assert.Equal(1, sign.GetComponent<Group>()!.Alpha);
        for (var i = 0; i < 60; i++)
        {
            Airspace.Current.NoteButton(new Rect(Vector2.Zero, _level.World.Platform.Window.Size));
            Airspace.Current.NoteButton(new Rect(Vector2.Zero, Vector2.One));           // elsewhere
            _level.World.Tick();
        }
        Assert.InRange(sign.GetComponent<Group>()!.Alpha, 0, 0.05f);
        _level.Run(1.5f);
        Assert.Equal(1, sign.GetComponent<Group>()!.Alpha);
    }

    [Fact]
    public void ACardIsLargeNearTheHeroAndStandsAsideForHimAndGivesWayToTheHud()
    {
        // A sign without a site, since a price is not seen from afar.
        var card = _level.World.Instantiate(_level.World.Content.FindPrefab("WorldCard")!).Transform;
        card.GetComponent<Column>()!.Enabled = false;
        var box = card.GetComponent<Box>()!;
        (box.Size, box.Pivot) = (new Vector2(220, 150), new Vector2(0, 0.5f));
        (float Size, float Alpha) At(Vector3 place)
        {
            card.Position = place;
            _level.Run(1.5f);
            return (card.LocalScale.X, card.GetComponent<Group>()!.Alpha);
        }

        var near = At(_level.Hero.Position + Vector3.UnitX);
        var far = At(_level.Hero.Position - 5 * Vector3.UnitZ);
        Assert.InRange(near.Size, 0.011f, 0.013f);
        Assert.InRange(far.Size / near.Size, 0.4f, 0.8f);
        Assert.Equal((1, 1), (near.Alpha, far.Alpha));
        var before = _level.Hero.Position + new Vector3(-0.8f, 1, 0);
        Assert.Equal(1, At(before).Alpha);
        Assert.True(Vector3.Distance(before, card.Position) > 1);

        var task = _level.World.Find<TaskCard>()!.Transform;
        var seen = task.GetComponentInParent<Canvas>()!.GetScreenPoint(task.TransformPoint(new Vector3(200, -70, 0)));
        Assert.InRange(At(_level.World.Find<IGameplayCamera>()!.Camera.ScreenToRay(seen).At(24)).Alpha, 0, 0.05f);
        Assert.Equal(1, At(_level.Hero.Position + Vector3.UnitX).Alpha);
    }

    [Fact]
    public void ASignThatStandsAsideStaysNearItsPlaceAndPointsToIt()
    {
        var place = _level.Hero.Position - Vector3.UnitZ;
        var sign = _level.World.Instantiate(_level.World.Content.FindPrefab("TradePad")!).Transform;
        sign.Position = place;
        var (card, tail) = (sign.SceneObject.Find("Sign")!.Transform, sign.SceneObject.Find("Sign/Tail")!.Transform);
        _level.Hero.GetComponent<NavAgent>()!.Warp(place + 3 * Vector3.UnitX);
        _level.Run(1);
        var home = tail.TransformPoint(new Vector3(0, -14, 0));
        var aside = 0;
        // He walks past behind it.
        for (var east = 2f; east >= -2; east -= 0.4f)
        {
            _level.Hero.GetComponent<NavAgent>()!.Warp(place + new Vector3(east, 0, 1));
            _level.Run(1);
            var (tip, goal) = (-Vector3.Normalize(tail.TransformPoint(Vector3.UnitY) - tail.Position), Vector3.Normalize(home - tail.Position));
            aside += MathF.Abs(card.Position.X - home.X) > 0.7f ? 1 : 0;
            Assert.InRange(card.Position.X - home.X, -1.5f, 1.5f);
            Assert.True(MathF.Abs(card.Position.X - home.X) < 0.5f || Vector3.Dot(tip, goal) > 0.9f, $"With him at {east} it points to {tip} instead of {goal}.");
        }
        Assert.NotEqual(0, aside);
    }

    /// <summary>The tail of this card stands at its side, but lower than the middle.</summary>
    [Fact]
    public void ThePriceOfLandStillPointsToItsPadWhenItStandsAside()
    {
        _level.SkipTo("Dynamic-PurchaseCell-Cell_04");
        new Player(_level).Begin();
        var pad = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_04")[0];
        var card = pad.GetComponentInChildren<LivelyCard>()!;
        var (tail, home) = (card.SceneObject.Find("Tail")!, card.Transform.Position.X);
        _level.Hero.GetComponent<NavAgent>()!.Warp(pad.Transform.Position + new Vector3(1, 0, -0.5f));
        _level.Run(2);
        Assert.True(card.Transform.Position.X > home + 0.1f, "It lies on the hero.");
        Assert.True(tail.GetComponent<Image>()!.Enabled);
        Assert.InRange(-tail.Transform.TransformDirection(Vector3.UnitY).X, -1.01f, -0.9f);
    }

    /// <summary>The card of the middle pad stands below it, as there are pads on both sides.</summary>
    [Fact]
    public void ACardBelowItsPadPointsToThatAndNotToTheNext()
    {
        var building = _level.World.Instantiate(_level.World.Content.FindPrefab("PotionRedFactorySite")!).Find("Building")!;
        building.SetActive(true);
        var pad = building.Find("Also")!.Transform;
        building.Transform.Position += _level.Hero.Position - pad.Position;
        var (card, tail) = (pad.SceneObject.Find("Stock")!.Transform, pad.SceneObject.Find("Stock/Tail")!.Transform);
        foreach (var east in (float[])[-0.4f, 0.4f])
        {
            _level.Hero.GetComponent<NavAgent>()!.Warp(pad.Position + new Vector3(east, 0, -0.9f));
            _level.Run(2);
            var (aside, tip) = (card.Position.X - pad.Position.X, -tail.TransformDirection(Vector3.UnitY));
            Assert.True(MathF.Abs(aside) > 0.7f, "It lies on the hero.");
            Assert.True(tip.X * aside < -0.2f && tip.Z > 0, $"{aside} east of its pad it points to {tip}.");
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-1)]                                        // where the card would lie on him without the offer
    public void ACardGoesToThatSideOfTheHeroWhereNoOfferHidesIt(float east)
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo("Build_Armory");
        new Player(level).Begin();
        var card = level.World.Find<ShopScreenTrigger>()!.GetComponentInChildren<LivelyCard>()!;
        level.Hero.GetComponent<NavAgent>()!.Warp(card.Transform.Parent!.Position + east * Vector3.UnitX);
        level.Run(2);
        var (room, anchor) = (UiFocus.PlaceOf(card), level.World.CreateObject("Offer").Transform);
        anchor.Position = level.World.Find<IGameplayCamera>()!.Camera.ScreenToRay(room.Center).At(24);
        var offer = FlagNameScreenButton.Create(new Listener(static () => { }), anchor);
        level.Run(2);
        Assert.True(offer.IsSeen && card.GetComponent<Group>()!.Alpha == 1);
        Assert.False(UiFocus.PlaceOf(card).Overlaps(PlaceOf(offer)), $"{PlaceOf(offer)} hides {UiFocus.PlaceOf(card)}.");
    }

    [Theory]
    [InlineData(-1.4f, true)]
    [InlineData(-1.75f, false)]
    public void SpaceOpensACounterWhoseCardIsThere(float east, bool isThere)
    {
        _level.SkipTo("Build_Armory");
        new Player(_level).Begin();
        _level.Run(6);
        var counter = _level.World.Find<ShopScreenTrigger>()!;
        _level.Hero.GetComponent<NavAgent>()!.Warp(counter.Transform.Position + east * Vector3.UnitX);
        _level.Walk(Key.Left, 0.02f);
        _level.Run(1.5f);
        Assert.Equal(isThere, counter.GetComponentInChildren<LivelyCard>()!.GetComponent<Group>()!.Alpha == 1);
        _level.Walk(Key.Space, 0.1f);
        _level.Run(0.5f);
        Assert.Equal(isThere, UIScreenLayout.IsOpen<ShopScreen>());
    }

    [Fact]
    public void OfTwoButtonsTheOneFartherFromTheHeroGoesAsideAndTheKeyPressesTheOther()
    {
        var pressed = new List<string>();
        var middle = _level.Hero.Position + Vector3.UnitZ;
        var (west, east) = (Offer("west", middle - 0.6f * Vector3.UnitX, pressed), Offer("east", middle + 0.6f * Vector3.UnitX, pressed));
        foreach (var side in (int[])[-1, 1])
        {
            _level.Hero.GetComponent<NavAgent>()!.Warp(middle + new Vector3(side, 0, -1));
            _level.Run(1);
            Assert.False(PlaceOf(west).Overlaps(PlaceOf(east)), $"{PlaceOf(west)} lies on {PlaceOf(east)}.");
            _level.Walk(Key.Space, 0.1f);
        }
        Assert.Equal(["west", "east"], pressed);
    }

    /// <summary>A player who presses twice means the same thing twice. But an offer that he saw before gets its key after a few seconds.</summary>
    [Fact]
    public void AKeyThatPressedSomethingElseIsSoonFreeForTheOfferBesideIt()
    {
        Offer("here", _level.Hero.Position, []);
        var beside = Offer("beside", _level.Hero.Position + 3 * Vector3.UnitX, []).Target;
        _level.Run(1);
        _level.Walk(Key.Space, 0.1f);
        var now = _level.World.Clock.Time;
        Assert.True(LastPress.Current.IsBeside(beside, now - 1));
        _level.Run(4);
        Assert.Equal((false, true), (LastPress.Current.IsBeside(beside, now - 1), LastPress.Current.IsBeside(beside, now + 1)));
    }

    [Fact]
    public void AButtonOverAPlaceCoversNeitherTheTaskNorWhatIsSaid()
    {
        var task = UiFocus.PlaceOf(_level.World.Find<TaskCard>()!.GetComponent<Box>()!);
        var edge = _level.World.Find<IGameplayCamera>()!.Camera.ScreenToRay(new Vector2(task.Max.X, task.Center.Y)).At(24);
        var (beside, over) = (Offer("beside", edge, []), Offer("over", _level.Hero.Position + 2 * Vector3.UnitY, []));
        _level.Run(1);
        var place = PlaceOf(over);
        Assert.False(PlaceOf(beside).Overlaps(task));
        var words = Message.Create(_level.Hero, "next_morning_key");
        _level.Run(1);
        Assert.False(PlaceOf(over).Overlaps(UiFocus.PlaceOf(words.GetComponentInChildren<Group>()!.GetComponent<Box>()!)));
        words.HideAndDestroy();
        _level.Run(1);
        Assert.Equal(place, PlaceOf(over));
        // Where no place is left beside the words, it waits for their end.
        var speech = new AirPlace(AirRank.Speech) { Room = new Rect(Vector2.Zero, _level.World.Platform.Window.Size), IsTaken = true };
        Airspace.Current.Add(speech);
        _level.Run(1);
        Assert.False(over.IsSeen);
        Airspace.Current.Remove(speech);
        _level.Run(1);
        Assert.True(over.IsSeen);
    }

    private FlagNameScreenButton Offer(string name, Vector3 place, List<string> pressed)
    {
        var anchor = _level.World.CreateObject(name).Transform;
        anchor.Position = place;
        return FlagNameScreenButton.Create(new Listener(() => pressed.Add(name)), anchor);
    }

    private static Rect PlaceOf(FlagNameScreenButton button) => UiFocus.PlaceOf(button.Target.GetComponent<Button>()!);

    private sealed class Listener(Action heard) : FlagNameScreenHandler
    {
        public void ShowFlagNameScreen() => heard();
    }
}
