using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class FightTests
{
    /// <summary>Takes the offer to get up.</summary>
    private static void GetUp(World world)
    {
        world.Ui.Click(world.Find<RevivePlayerScreen>()!.GetComponentInChildren<TicketRewardedVideoButtonModule>()!.TicketButton.GetComponent<Button>()!);
        world.Run(1.5f);
    }

    private static Arena Fight(string scene = "") => new(scene, prepare: save => save.UnlockUpgrade(UpgradeType.PlayerAttackPower));

    [Fact]
    public void TheHeroStrikesWhereHeStandsStill()
    {
        using var arena = Fight();
        arena.Arm("wooden_sword");
        var (near, far) = (arena.AddFoe(0, 1.2f), arena.AddFoe(0, 4));
        arena.World.Input.Hold(Key.Left);
        arena.Run(0.1f);
        Assert.Equal(100, near.Value);
        arena.World.Input.Release(Key.Left);
        arena.Run(0.4f);
        Assert.Equal(90, near.Value);
        Assert.True(Vector3.Dot(arena.Hero.Transform.Forward, Vector3.Normalize(near.Transform.Position - arena.Hero.Transform.Position)) > 0.9f);
        arena.Run(3);
        Assert.Equal(100, far.Value);
        Assert.True(near.Value < 50);
    }

    [Theory]
    [InlineData("OrcsBarracks")]
    [InlineData("OrcsMarquee")]
    public void WhoStopsBeforeTheDoorOfTheOrcsStrikesTheirHouse(string house)
    {
        using var arena = Fight($"/House: {{ prefab: {house}Camp, EntityId: house, position: 0 0 4 }}");
        arena.Arm("wooden_sword");
        var health = arena.Get<CharacterHealth>("House");
        var whole = health.Value;
        arena.Run(2);
        Assert.InRange(health.Value, 0, whole - 1);
    }

    [Theory]
    [InlineData(0.8f, -1.4f)]
    [InlineData(-1.4f, 0.8f)]
    public void AmongFoesAllAroundHeStrikesTheNearest(float first, float second)
    {
        using var arena = Fight();
        arena.Arm("wooden_sword");
        var foes = new[] { arena.AddFoe(0, first), arena.AddFoe(0, second) };
        arena.Run(2);
        Assert.True(foes.MinBy(foe => MathF.Abs(foe.Transform.Position.Z))!.Value < 75);
    }

    [Fact]
    public void WhoStandsHigherOnASlopeIsStruckToo()
    {
        using var arena = Fight();
        arena.Arm("wooden_sword");
        var foe = arena.AddFoe(0, 1.75f);
        foe.Transform.Position += 0.9f * Vector3.UnitY;
        arena.Run(1);
        Assert.True(foe.Value < 100);
    }

    [Theory]
    [InlineData("ZombieDead2", 3.5f)]
    [InlineData("StoneGolem", 3.7f)]
    public void WhoeverFallsOnHisFaceBeforeHimIsStruckUntilHeIsUpAgain(string kind, float distance)
    {
        using var arena = new Arena(
            FormattableString.Invariant($"/Creatures: {{ prefab: CreaturePools }}\n/Boss: {{ prefab: {kind}Enemy, EntityId: boss, position: 0 {distance}, rotation: 180 }}"),
            prepare: save => save.UnlockUpgrade(UpgradeType.PlayerAttackPower));
        arena.Arm("wooden_sword");
        var boss = arena.Get<AIEnemy>("Boss");
        boss.Enabled = false;           // he stays where he is
        boss.Health!.SetParameters(1000, 0);
        arena.Run(1);
        Assert.Equal(1000, boss.Health.Value);

        boss.GetComponentInChildren<AttackVoice>()!.Attack();
        arena.Run(1.3f);
        Assert.InRange(boss.Health.Value, 1, 990);
        arena.Run(0.9f);
        var health = boss.Health.Value;
        arena.Run(2);
        Assert.Equal(health, boss.Health.Value);
    }

    [Fact]
    public void WhoeverHasFallenIsAlsoStruckFromBehind()
    {
        using var arena = new Arena(
            "/Creatures: { prefab: CreaturePools }\n/Boss: { prefab: GolemEnemy, EntityId: boss, position: 0 3.6, rotation: 180 }",
            prepare: save => save.UnlockUpgrade(UpgradeType.PlayerAttackPower));
        arena.Arm("wooden_sword");
        var boss = arena.Get<AIEnemy>("Boss");
        (boss.Enabled, boss.Attack.CanAttack) = (false, false);         // he stays where he is
        boss.Health!.SetParameters(1000, 0);
        boss.GetComponentInChildren<AttackVoice>()!.Attack();
        arena.Run(0.5f);
        arena.Hero.Agent.Warp(new Vector3(0, 0, 1));
        arena.Run(0.3f);
        // His head is out of reach there, his back is not.
        arena.Hero.Agent.Warp(new Vector3(0, 0, 6.2f));
        arena.Run(0.3f);
        var health = boss.Health.Value;
        arena.Run(1);
        Assert.InRange(boss.Health.Value, 1, health - 1);
    }

    [Fact]
    public void HeStrikesWhileAFingerOnlyRestsOnTheStick()
    {
        using var arena = Fight();
        arena.Arm("wooden_sword");
        var foe = arena.AddFoe(1.2f, 0);
        var middle = new Vector2(540, 600);
        arena.World.Ui.Press(arena.Stick.GetComponent<Box>()!, middle);
        arena.World.Ui.DragTo(middle - new Vector2(0, 60));
        arena.Run(0.1f);
        Assert.Equal(100, foe.Value);
        arena.World.Ui.DragTo(middle + new Vector2(3, 0));
        arena.Run(2);
        Assert.True(foe.Value < 100);

        // A fresh touch has not pulled yet.
        arena.World.Ui.Release();
        var left = foe.Value;
        arena.World.Ui.Press(arena.Stick.GetComponent<Box>()!, middle);
        arena.Run(2);
        Assert.True(foe.Value < left);
    }

    [Fact]
    public void ABowReachesFurther()
    {
        using var arena = Fight();
        arena.Arm("wooden_bow");
        var (near, far) = (arena.AddFoe(5, 0), arena.AddFoe(0, 9));
        arena.Run(1.2f);
        Assert.True(near.Value < 90);
        Assert.Equal(100, far.Value);
    }

    [Fact]
    public void WithoutAWeaponHeStrikesNobody()
    {
        using var arena = Fight();
        var foe = arena.AddFoe(0, 1.2f);
        arena.Run(2);
        Assert.Equal(100, foe.Value);

        arena.Arm("wooden_sword");
        arena.Save.UnEquipItem(EquipmentItemType.Weapon);
        arena.Run(2);
        Assert.Equal(100, foe.Value);
    }

    [Fact]
    public void WhoWasTurnedAwayByAFightGoesToWorkAfterIt()
    {
        using var arena = new Arena("/Palm: { prefab: Palm, position: 0 -1.6 }", prepare: save =>
        {
            save.UnlockUpgrade(UpgradeType.Axe);
            save.UnlockUpgrade(UpgradeType.PlayerAttackPower);
        });
        arena.Hero.Transform.Rotation = Quaternion.Identity;
        arena.Arm("wooden_bow");
        var palm = arena.Get<ResourceEmitter>("Palm");
        arena.Run(2);
        Assert.Equal(palm.InitialHealth, palm.Health);          // he has only passed it

        arena.AddFoe(0, 5, health: 10);
        arena.Run(4);
        Assert.True(palm.Health < palm.InitialHealth);
    }

    [Fact]
    public void AnArrowFliesPastFriendsAndIsStoppedByWalls()
    {
        using var arena = new Arena("/Wall: { position: 0 0 -4, BoxCollider: { size: 4 4 0.5 } }");
        var (friend, foe, hidden) = (arena.AddFoe(0, 3), arena.AddFoe(0, 6), arena.AddFoe(0, -6));
        Shoot(arena, foe, Vector3.UnitZ);
        Assert.Equal(90, friend.Value);
        Assert.Equal(100, foe.Value);

        friend.SceneObject.SetActive(false);
        Shoot(arena, arena.Hero.Health, Vector3.UnitZ);
        Assert.Equal(100, foe.Value);

        Shoot(arena, foe, -Vector3.UnitZ);
        Assert.Equal(100, hidden.Value);
        // What hits nobody is gone after a while.
        arena.Run(2);
        Assert.Empty(ProjectilesFactory.Instance.ActiveProducts);

        static void Shoot(Arena arena, CharacterHealth target, Vector3 way)
        {
            BaseProjectile.Create(BulletType.Arrow, arena.Hero.Health, target, new Vector3(0, 1, 0) + way, way, 10, false);
            arena.Run(1);
        }
    }

    [Fact]
    public void AGrenadeBurstsAmongAllOfOneSide()
    {
        using var arena = new Arena();
        arena.Hero.Agent.Warp(new Vector3(0, 0, 0.8f));
        CharacterHealth[] near = [arena.AddFoe(0.8f, 0), arena.AddFoe(-0.8f, 0)];
        var far = arena.AddFoe(5, 0);
        BaseProjectile.Create(BulletType.StaticGrenade, arena.Hero.Health, near[0], Vector3.Zero, Vector3.Zero, 30, false);
        arena.Run(0.8f);
        Assert.All(near, foe => Assert.Equal(100, foe.Value));
        arena.Run(0.4f);
        Assert.All(near, foe => Assert.Equal(70, foe.Value));
        Assert.Equal(100, far.Value);
        Assert.True(arena.Hero.Health.IsHealthFull());
        Assert.Empty(ProjectilesFactory.Instance.ActiveProducts);
    }

    [Theory]
    [InlineData(2.5f)]
    [InlineData(8)]
    public void AThrownGrenadeComesDownWhereItsTargetStands(float distance)
    {
        using var arena = new Arena();
        var foe = arena.AddFoe(distance, 0);
        var muzzle = new Vector3(0, 2, 0);
        BaseProjectile.Create(BulletType.Grenade, arena.Hero.Health, foe, muzzle, Vectors.Direction(foe.Transform.Position + 0.8f * Vector3.UnitY - muzzle), 30, false);
        arena.Run(3);
        Assert.Equal(70, foe.Value);
        Assert.Empty(ProjectilesFactory.Instance.ActiveProducts);
    }

    [Fact]
    public void AFallenHeroGetsUpWithATicket()
    {
        using var arena = Fight();
        arena.Save.SetTickets(1, "test");
        arena.Hero.Health.FakeKill();
        arena.Run(0.5f);
        arena.Save.AddPlayerXP(1000, null);
        arena.Run(1.7f);
        Assert.Equal("Dead", arena.Hero.Animator.GetAnimator.CurrentState().Name);
        arena.Walk(Key.Up, 0.5f);
        Assert.Equal(0, arena.Hero.Transform.Position.Z);

        GetUp(arena.World);
        Assert.True(arena.Hero.Health.IsHealthFull());
        Assert.Equal(0, arena.Save.GetTickets());
        arena.Walk(Key.Up, 0.5f);
        Assert.True(arena.Hero.Transform.Position.Z > 1);
    }

    [Fact]
    public void TheFallenReadsWhatHeIsOfferedBeforeHowToRefuseIt()
    {
        using var arena = Fight();
        arena.Hero.Health.FakeKill();
        Assert.True(arena.World.RunUntil(() => arena.World.Find<RevivePlayerScreen>() is not null, 3), "Nothing is offered.");
        var texts = arena.World.Find<RevivePlayerScreen>()!.GetComponentsInChildren<LocalizedTextModule>();
        Assert.True(arena.World.RunUntil(() => IsSeen("no_thanks_key"), 2), "He can't refuse.");
        Assert.True(IsSeen("revive_title_key") && IsSeen("revive_info_key"));
        var screen = arena.World.Find<RevivePlayerScreen>()!;
        arena.Run(1);
        screen.OnBackButtonPressed(new BackButtonPressedEventArgs());
        arena.Run(1.5f);
        Assert.True(screen.IsDestroyed);

        bool IsSeen(string key)
        {
            for (var level = texts.Single(text => text.Key == key).Transform; level is not null; level = level.Parent)
            {
                if (level.SceneObject.GetComponent<Group>() is { Alpha: < 0.1f })
                    return false;
            }
            return true;
        }
    }

    [Fact]
    public void WhoFallsAsHeHitsStillFallsDown()
    {
        using var arena = Fight();
        arena.Arm("wooden_sword");
        var foe = arena.AddFoe(0, 1.2f);
        for (var i = 0; i < 60 && foe.IsHealthFull(); i++)
            arena.World.Tick();
        Assert.False(foe.IsHealthFull());
        arena.Hero.Health.FakeKill();
        arena.Run(1);
        var state = arena.Hero.Animator.GetAnimator.CurrentState();
        Assert.Equal("Dead", state.Name);
        Assert.True(state.Time > 0.5f);
    }

    [Fact]
    public void WhoLetsGoOfTheStickInHisFallStrikesWhenHeGetsUp()
    {
        using var arena = Fight();
        arena.Arm("wooden_sword");
        arena.Save.SetTickets(1, "test");
        arena.World.Input.Hold(Key.Left);
        arena.Hero.Health.FakeKill();
        arena.Run(2.2f);
        arena.World.Input.Release(Key.Left);
        GetUp(arena.World);
        var foe = arena.AddFoe(0, 1.2f);

        arena.Run(1);

        Assert.True(foe.Value < 100);
    }

    [Fact]
    public void NoScreenStaysOpenOverTheFallen()
    {
        using var arena = new Arena();
        InventoryScreen.Show();
        arena.Run(0.5f);

        arena.Hero.Health.FakeKill();
        arena.Run(1.4f);

        Assert.Empty(UIScreenLayout.Screens);
    }

    [Fact]
    public void WhoLeftBeforeHeTookHisSwordFindsItAtHisFeet()
    {
        using var level = new PlayedLevel(GameSaveData.LevelName);
        level.WakeUp();
        level.WalkTo(0, -6);
        level.Save.UnlockUpgrade(UpgradeType.PlayerAttackPower);

        level.Restart();
        Assert.False(level.Save.ContainsInventoryItem("wooden_sword"));
        level.Run(3);

        Assert.True(level.Save.ContainsInventoryItem("wooden_sword"));
    }

    [Fact]
    public void WhoStaysDownBeginsTheLevelAnew()
    {
        using var level = new PlayedLevel();
        level.WakeUp();
        level.Walk(Key.Up, 1);
        var hero = Location.Instance!.PlayerCharacter!;
        var deaths = 0;
        hero.Killed += () => deaths++;
        hero.Health.FakeKill();
        level.Run(12);
        Assert.Equal(1, deaths);
        Assert.False(hero.IsAlive());
        Assert.True(Location.Instance!.PlayerCharacter!.Health.IsHealthFull());
    }

    [Fact]
    public void ACaveKeepsAShareOfWhatTheHeroCarried()
    {
        using var arena = new Arena("/Cave: { CaveEnemySet: }", prepare: save =>
        {
            save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 20, "test");
            save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Stone, 9, "test");
        });
        var cave = arena.Get<CaveEnemySet>("Cave");
        cave.DropPlayerResources(arena.Hero.ResourceCollector.ResourceStorage, "save_after_kill");
        Assert.Equal((18, 9), (Bag(ResourceType.Wood), Bag(ResourceType.Stone)));
        arena.Run(3);
        Assert.Equal(18, Bag(ResourceType.Wood));
        ResourceFactory.Instance.ReturnAllProducts();
        cave.RestorePlayerResources("restore_after_kill");
        arena.Run(3);
        Assert.Equal(20, Bag(ResourceType.Wood));
        cave.RestorePlayerResources("restore_after_kill");
        Assert.Empty(ResourceFactory.Instance.ActiveProducts);

        int Bag(ResourceType type) => arena.Save.GetResource(ResourceStorage.PlayerStorageName, type);
    }

    [Fact]
    public void WhoHasRoomForAPartOfItFindsOnlyTheRestInTheCave()
    {
        const string Bag = ResourceStorage.PlayerStorageName;
        using var arena = new Arena("/Cave: { CaveEnemySet: }", prepare: save => save.AddResource(Bag, ResourceType.Wood, 100, "test", force: true));
        var cave = arena.Get<CaveEnemySet>("Cave");
        cave.DropPlayerResources(arena.Hero.ResourceCollector.ResourceStorage, "save_after_kill");
        ResourceFactory.Instance.ReturnAllProducts();
        foreach (var (limit, expected) in (ReadOnlySpan<(int, int)>)[(93, 93), (1000, 100)])
        {
            arena.Save.SetResourcesLimit(Bag, limit);
            cave.RestorePlayerResources("restore_after_kill");
            arena.Run(3);
            Assert.Equal(expected, arena.Save.GetResource(Bag, ResourceType.Wood));
            ResourceFactory.Instance.ReturnAllProducts();
        }
    }

    [Fact]
    public void HeStrikesTheTrainingDummyWhileHeHasNobodyElseToFight()
    {
        using var arena = new Arena("/Creatures: { prefab: CreaturePools }\n/Yard: { prefab: TrainingYardSite, position: 0 0 2.2 }", prepare: static save => save.UnlockUpgrade(UpgradeType.PlayerAttackPower));
        arena.Arm("wooden_sword");
        arena.Get<UnlockableByResource>("Yard").Purchase();
        var (dummy, blows) = (arena.Get<CharacterHealth>("Yard/Building/Dummy/Straw"), 0);
        dummy.Struck += _ => blows++;
        arena.Run(4);
        Assert.InRange(blows, 4, 12);

        var foe = arena.AddFoe(0, -1.2f, health: 10000);
        foe.SceneObject.AddComponent<Enemy>();
        arena.Run(1);
        blows = 0;
        arena.Run(2);
        Assert.Equal(0, blows);
        Assert.True(foe.Value < foe.InitialValue);

        // Nor does he shoot at it from afar.
        foe.SceneObject.SetActive(false);
        arena.Arm("wooden_bow");
        arena.Hero.Agent.Warp(new Vector3(0, 0, -2.5f));
        arena.Run(3);
        Assert.Equal(0, blows);
    }
}
