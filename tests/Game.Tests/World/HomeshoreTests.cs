using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class HomeshoreTests
{
    [Fact]
    public void TheHeroReachesEveryPieceOfLandAndNeverWalksOnTheSea()
    {
        using var level = new PlayedLevel("Level");
        var walk = new Walk(level);
        foreach (var land in Enumerable.Range(1, 12).Select(number => $"Cell_{number:00}"))
        {
            var pad = IslandMissionsSet.Instance!.GetResourceReceiversByName(land)[0];
            Assert.True(walk.Reaches(pad.Transform.Position), $"Nobody can pay {land}.");
            pad.SceneObject.SetActive(true);            // some come only with a building
            pad.Unlock();
            level.Visit(pad.Transform);
            Assert.True(level.World.RunUntil(() => level.World.FindAll<Land>().Exists(found => found.Piece == land), 1), $"{land} never rose.");
            level.Run(0.5f);
            walk = new Walk(level);
        }
        // The portal stands on an islet, and waits for its bridge.
        var bridge = IslandMissionsSet.Instance!.GetResourceReceiversByName("Bridge_Portal")[0];
        Assert.True(walk.Reaches(bridge.Transform.Position), "Nobody can pay the bridge.");
        bridge.SceneObject.SetActive(true);
        bridge.Unlock();
        level.Visit(bridge.Transform);
        level.Run(1);
        walk = new Walk(level);
        Assert.All(IslandMissionsSet.Instance!.Receivers, site => Assert.True(walk.Reaches(site.Transform.Position), $"Nobody can pay {site.ProductId}."));
    }

    [Fact]
    public void AMeadowThatHasMadeWayForASiteDoesNotGrowBack()
    {
        using var level = new PlayedLevel("Level");
        level.Save.TutorialWasCompletedInternal("Build_House");
        level.Restart();
        level.Run(1);
        var meadows = level.World.FindAll<Model>().Select(model => model.SceneObject.Name).ToList();
        Assert.Contains("MarketMeadow", meadows);
        Assert.DoesNotContain("HouseMeadow", meadows);
    }

    [Fact]
    public void NoLandThatStillWaitsClosesAPartOfTheFirstMeadow()
    {
        using var level = new PlayedLevel("Level");
        var ground = level.World.Find<ISolidGround>()!;
        var start = 1UL << ground.Lands.ToList().IndexOf("Start");
        var metres = Enumerable.Range(-9, 19).ToList();
        Assert.Empty(metres.SelectMany(x => metres.Where(z => (ground.LandsAt(x, z) & start) == 0).Select(z => $"{x} {z}")));
    }

    /// <summary>He works at what is in reach and pays where he stands, so he must be able to stand where only one of them is meant.</summary>
    [Fact]
    public void WhatIsWorkedAtStandsApart()
    {
        const float Reach = 4, Pad = 2.8f;
        using var level = new PlayedLevel("Level");
        var sources = IslandMissionsSet.Instance!.ResourceEmitters.OfType<ResourceEmitter>().ToList();
        Assert.Empty(sources.SelectMany(source => sources.Where(other => other.ResourceType < source.ResourceType && Distance(source, other) < Reach)
            .Select(other => $"{other.SceneObject.Path} at {other.Transform.Position} is too near to {source.SceneObject.Path} at {source.Transform.Position}")));
        Assert.Empty(sources.SelectMany(source => IslandMissionsSet.Instance.Receivers.Where(pad => Distance(source, pad) < Pad)
            .Select(pad => $"The pad of {pad.ProductId} at {pad.Transform.Position} is too near to {source.SceneObject.Path} at {source.Transform.Position}")));
    }

    private static float Distance(Component one, Component other) =>
        Vector2.Distance(new Vector2(one.Transform.Position.X, one.Transform.Position.Z), new Vector2(other.Transform.Position.X, other.Transform.Position.Z));

    /// <summary>Everywhere the hero can walk to.</summary>
    private sealed class Walk
    {
        private const float Step = 0.5f, Sea = -0.7f, Wading = 0.3f;

        private readonly World _world;
        private readonly Dictionary<(int X, int Z), float?> _heights = [];
        private readonly HashSet<(int X, int Z)> _seen = [];

        public Walk(PlayedLevel level)
        {
            _world = level.World;
            var open = new Queue<(int X, int Z)>([PlaceOf(level.Hero.Position)]);
            while (open.TryDequeue(out var place))
            {
                if (!_seen.Add(place))
                    continue;
                foreach (var next in ((int, int)[])[(place.X + 1, place.Z), (place.X - 1, place.Z), (place.X, place.Z + 1), (place.X, place.Z - 1)])
                {
                    if (HeightAt(next) is { } height && MathF.Abs(height - (HeightAt(place) ?? height)) < 0.4f)
                        open.Enqueue(next);
                }
            }
        }

        public bool Reaches(Vector3 place) => _seen.Contains(PlaceOf(place));

        private static (int X, int Z) PlaceOf(Vector3 point) => ((int)MathF.Round(point.X / Step), (int)MathF.Round(point.Z / Step));

        private float? HeightAt((int X, int Z) place)
        {
            if (_heights.TryGetValue(place, out var known))
                return known;
            var point = new Vector3(place.X, 0, place.Z) * Step;
            if (!_world.Navigation.TrySample(point, 0.9f, 1, out var found) || Vector3.Distance(found with { Y = 0 }, point) > Step / 2)
                return _heights[place] = null;
            Assert.True(_world.Physics.Raycast(found + 3 * Vector3.UnitY, -Vector3.UnitY, out var hit, hitTriggers: false) && hit.Point.Y > Sea - Wading, $"At {point.X} {point.Z} the hero walks over the sea.");
            return _heights[place] = found.Y;
        }
    }
}
