using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class LyingGoodsTests : IDisposable
{
    private readonly PlayedLevel _level = new();

    private Vector3 Goal => _level.World.Find<HintArrow>()!.Goal;
    private Vector3 Hero => Location.Instance!.RealPlayerCurrentPosition;

    public void Dispose() => _level.Dispose();

    [Theory]
    [InlineData("Build_Market")]
    [InlineData("Dynamic-CollectResource-Wood-5")]
    public void WhatHeLacksAndLiesBesideHimIsTheNextGoalBeforeATree(string mission)
    {
        Begin(mission);
        var tree = Goal;
        var wood = Lay(ResourceType.Wood, 5, ResourceBehaviourType.DontDestroy);
        _level.Run(1);
        Assert.Equal(wood.Transform.Position, Goal);
        // A second one that is a little nearer turns nobody round.
        Lay(ResourceType.Wood, 4.5f, ResourceBehaviourType.DontDestroy).Transform.Position -= Vector3.UnitX;
        _level.Run(1);
        Assert.Equal(wood.Transform.Position, Goal);

        _level.Hero.GetComponent<NavAgent>()!.Warp(wood.Transform.Position);
        _level.Run(1.5f);
        Assert.True(wood.WasCollected);
        Assert.Equal(tree, Goal);
    }

    [Theory]
    [InlineData(ResourceType.Grain, 5, ResourceBehaviourType.DontDestroy)]
    [InlineData(ResourceType.Wood, 9, ResourceBehaviourType.DontDestroy)]
    [InlineData(ResourceType.Wood, 5, ResourceBehaviourType.ThrownAway)]
    public void NobodyIsLedToWhatHeDoesNotTake(ResourceType type, float away, ResourceBehaviourType behaviour)
    {
        Begin("Build_Market");
        var tree = Goal;
        Lay(type, away, behaviour);
        _level.Run(1);
        Assert.Equal(tree, Goal);
    }

    /// <summary>The task card, too, sends him to make room.</summary>
    [Fact]
    public void WhoIsSentOffWithAFullBackpackIsNotLedToOneMorePiece()
    {
        Begin("Dynamic-PurchaseCell-Cell_04");
        var (bag, site) = (_level.Save.Backpack, IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_04")[0]);
        bag.Clear();
        bag.ResourcesLimit = 30;
        bag.AddResource(ResourceType.Wood, 20, "test");
        bag.AddResource(ResourceType.Fruit, 9, "test");
        Lay(ResourceType.Wood, 5, ResourceBehaviourType.DontDestroy);
        _level.Run(1);
        Assert.Equal((true, site.Transform.Position), (Guide.Current.SendsThere, Goal));
    }

    [Fact]
    public void WhoStandsAtATreeFellsThatFirst()
    {
        Begin("Build_Market");
        var tree = Nearest.ResourceEmitter(ResourceType.Wood, includeNonReady: false)!;
        _level.Hero.GetComponent<NavAgent>()!.Warp(tree.Transform.Position - Vector3.UnitZ);
        Lay(ResourceType.Wood, 5, ResourceBehaviourType.DontDestroy);
        _level.Run(1);
        Assert.True(tree.Health > 0);
        Assert.Equal(tree.Transform.Position, Goal);
    }

    [Fact]
    public void NobodyIsLedPastATreeToWhatLiesFartherOff()
    {
        Begin("Build_Market");
        var tree = Nearest.ResourceEmitter(ResourceType.Wood, includeNonReady: false)!.Transform.Position;
        _level.Hero.GetComponent<NavAgent>()!.Warp(tree - 3.5f * Vector3.UnitZ);
        Lay(ResourceType.Wood, 7.8f, ResourceBehaviourType.DontDestroy);
        _level.Run(1);
        Assert.Equal(tree, Goal);
    }

    [Fact]
    public void NobodyIsLedToWhatLiesInTheSea()
    {
        Begin("Build_Market");
        var sea = Hero;
        while (Nearest.CanWalkTo(sea))
            sea -= Vector3.UnitZ / 2;
        Assert.True(_level.World.Navigation.TrySample(sea, 5, NavMeshLayerMask.Walkable, out var shore));
        _level.Hero.GetComponent<NavAgent>()!.Warp(shore + Vector3.UnitZ);
        _level.Run(1);
        Resource.Create(ResourceType.Wood, sea, 1, ResourceBehaviourType.DontDestroy | ResourceBehaviourType.Static, "test");
        _level.Run(1);
        Assert.True(Vector3.Distance(Hero, sea) < 5);
        Assert.True(Vector3.Distance(Goal, sea) > 1);
    }

    private Resource Lay(ResourceType type, float away, ResourceBehaviourType behaviour)
    {
        var ways = Enumerable.Range(0, 16).Select(static part => new Vector3(MathF.Cos(part * MathF.PI / 8), 0, MathF.Sin(part * MathF.PI / 8)));
        var place = ways.Select(way => Hero + away * way).First(place => Nearest.MeasureWay(place) < away + 1);
        return Resource.Create(type, place, 1, behaviour | ResourceBehaviourType.Static, "test");
    }

    private void Begin(string mission)
    {
        _level.SkipTo(mission);
        new Player(_level).Begin();
        _level.Run(8);
    }
}
