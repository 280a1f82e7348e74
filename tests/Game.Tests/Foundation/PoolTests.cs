using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class PoolTests : IDisposable
{
    private readonly World _world;

    public PoolTests()
    {
        var content = new ContentLibrary(typeof(World).Assembly, typeof(FactoryBase<,>).Assembly, typeof(Coin).Assembly);
        content.AddText("Coin.prefab.yaml", "position: 0 1 0\nCoin:");
        content.AddText("Bird.prefab.yaml", "Beast: { type: bird }");
        content.AddText("Fish.prefab.yaml", "Beast: { type: fish }");
        content.AddText("RedBall.prefab.yaml", "Ball:");
        content.AddText("BlueBall.prefab.yaml", "Ball:");
        content.AddText("Toys.scene.yaml", "/Toys: { FactorySet:, FactoryManager:, BallFactory: { templates: [RedBall, BlueBall], poolType: Unloadable }, /Box: { CoinFactory: Coin } }");
        content.AddText("Beach.scene.yaml", "/Coins: { CoinFactory: Coin }\n/Beasts: { BeastFactory: { templates: [Bird, Fish], poolType: Unloadable } }\n/Boxes:\n  BoxFactory: { template: Coin, poolType: Disabled }");
        _world = new World(content) { ThrowsErrors = true };
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void TheOldestComesBackFirstWithEverythingItHad()
    {
        _world.LoadScene("Beach");
        var (first, second) = (CoinFactory.Instance.Create(), CoinFactory.Instance.Create());
        Assert.Equal(new Vector3(0, 1, 0), first.Transform.Position);
        first.Transform.Position = new Vector3(5, 0, 0);
        first.Destroy();
        second.Destroy();
        second.Destroy();
        Assert.Empty(CoinFactory.Instance.ActiveProducts);
        Assert.False(first.SceneObject.IsActive);

        var home = _world.CreateObject("Home").Transform;
        home.Position = Vector3.One;
        Assert.Same(first, CoinFactory.Instance.Create(home));
        Assert.Equal((new Vector3(5, 0, 0), home), (first.Transform.Position, first.Transform.Parent));
        Assert.Same(second, CoinFactory.Instance.Create());
    }

    [Fact]
    public void WhatWentWithItsParentIsReplaced()
    {
        _world.LoadScene("Beach");
        var ship = _world.CreateObject("Ship");
        var (pooled, active) = (CoinFactory.Instance.Create(ship.Transform), CoinFactory.Instance.Create(ship.Transform));
        pooled.Destroy();
        _world.Destroy(ship);
        _world.Tick();

        Assert.NotSame(pooled, CoinFactory.Instance.Create());
        CoinFactory.Instance.ReturnAllProducts();
        Assert.Empty(CoinFactory.Instance.ActiveProducts);
        active.Destroy();
        Assert.True(CoinFactory.Instance.Create().IsAlive());
    }

    [Fact]
    public void EachKeyHasItsOwnTemplateAndPooledOnesCanBeUnloaded()
    {
        _world.LoadScene("Beach");
        var factory = BeastFactory.Instance;
        Assert.Equal(["bird", "fish"], factory.Types);
        var bird = factory.Create("bird");
        bird.Destroy();
        Assert.Equal("fish", factory.Create("fish").Type);
        Assert.Same(bird, factory.Create("bird"));
        Assert.Contains("no prefab with index cat", Assert.Throws<InvalidOperationException>(() => factory.Create("cat")).Message);

        factory.ReturnAllProducts();
        factory.UnloadInactiveProducts();
        _world.Tick();
        Assert.False(bird.IsAlive());
        Assert.NotSame(bird, factory.Create("bird"));
    }

    [Fact]
    public void WithoutAPoolEveryReturnDestroys()
    {
        _world.LoadScene("Beach");
        var box = BoxFactory.Instance.Create();
        var told = 0;
        box.ReturnedToFactory += _ => told++;
        box.DestroyWithDelay(0.5f);
        _world.Run(0.4f);
        Assert.True(box.IsAlive());
        _world.Run(0.2f);
        Assert.False(box.IsAlive());
        Assert.Equal(1, told);
    }

    [Fact]
    public void ALevelWithoutTheFactorySaysSo() =>
        Assert.Equal("No loaded scene has a CoinFactory.", Assert.Throws<InvalidOperationException>(() => CoinFactory.Instance).Message);

    [Fact]
    public void AllPoolsOfAPlaceAreClearedTogether()
    {
        var scene = _world.LoadScene("Toys");
        var kept = new FactoryProductCollection<MultyFactoryProduct>();
        var balls = Enumerable.Range(0, 20).Select(_ => BallFactory.Instance.Create()).ToList();
        balls.ForEach(kept.Add);
        CoinFactory.Instance.Create();
        Assert.Equal(["BlueBall", "RedBall"], balls.Select(ball => ball.Name).Distinct().Order());
        Assert.All(balls, ball => Assert.Equal(ball.Index == 0 ? "RedBall" : "BlueBall", ball.Name));

        scene.GetComponent<FactoryManager>()!.ReturnAllProducts();
        Assert.Empty(kept.Products);
        Assert.Single(CoinFactory.Instance.ActiveProducts);
        Assert.Contains(BallFactory.Instance.Create(), balls);
        FactorySet.Instance!.ReturnAllProducts();
        Assert.Empty(CoinFactory.Instance.ActiveProducts);
        FactorySet.Instance.UnloadInactiveProducts();
        _world.Tick();
        Assert.DoesNotContain(balls, ball => ball.IsAlive());
    }

    public sealed class Ball : MultyFactoryProduct;

    public sealed class BallFactory : MultyFactory<BallFactory, Ball>;

    public sealed class Coin : FactoryProduct;

    public sealed class CoinFactory : Factory<CoinFactory, Coin>;

    public sealed class BoxFactory : Factory<BoxFactory, Coin>;

    public sealed class Beast : TypedFactoryProduct<string>;

    public sealed class BeastFactory : TypedFactory<BeastFactory, Beast, string>;
}
