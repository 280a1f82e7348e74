using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class DropPlaceTests
{
    [Theory]
    [InlineData(0, -2)]
    [InlineData(2, 0)]
    [InlineData(-1.5f, 1.5f)]
    public void WhatComesOutOfAWellFallsWhereTheHeroDraws(float x, float z)
    {
        using var arena = new Arena("/Well: { position: 6 0 0, NavObstacle: 1.2 }");
        var well = new Vector3(6, 0, 0);
        arena.Hero.Agent.Warp(well + new Vector3(x, 0, z));
        foreach (var bucket in Resource.CreateSet(ResourceType.Water, well, 5, ResourceBehaviourType.DontDestroy | ResourceBehaviourType.DontCollect, "test"))
        {
            arena.Run(1.2f);
            Assert.InRange(Vector3.Distance(((Component)bucket).Transform.Position, arena.Hero.Transform.Position), 0, 1.3f);
        }
    }
}
