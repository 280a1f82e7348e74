using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class DropPlaceTests
{
    private const float Beside = 0.7f;                      // metres; a piece that lies higher above the ground floats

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

    /// <summary>Trees, foes and chests stand at the foot of hills and at gates, and what jumps out of them must not fly up or beyond.</summary>
    [Theory, MemberData(nameof(PlacesTests.AllIslands), MemberType = typeof(PlacesTests))]
    public void WhateverComesLooseLandsWhereTheHeroGetsIt(string island)
    {
        const int Pieces = 8;
        using var level = new PlayedLevel(island);
        level.BuildAll();
        Component[] sources = [.. level.World.FindAll<BaseResourceEmitter>(), .. level.World.FindAll<CharacterHealth>(), .. level.World.FindAll<ProductUnlockSpawnChest>()];
        var areas = Location.Instance!.PlayerCharacter!.Agent.Areas;
        var pieces = sources.Where(static source => Nearest.CanWalkTo(source.Transform.Position)).SelectMany(static source =>
            Resource.CreateSet(ResourceType.Money, source.Transform.Position, Pieces, ResourceBehaviourType.DontDestroy | ResourceBehaviourType.DontCollect, source.SceneObject.Path).Cast<Resource>()).ToList();
        level.Run(1.5f);
        Assert.NotEmpty(pieces);
        Assert.Empty(pieces.Where(piece => !level.World.Navigation.CanReach(level.Hero.Position, piece.Transform.Position, Beside, areas)).Select(static piece => $"{piece.Placement} {piece.Transform.Position}"));
    }
}
