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
    public void WhatIsTakenInOneGoIsOneNumberForEachKind()
    {
        var hands = Location.Instance!.PlayerCharacter!.ResourceCollector;
        var wood = CollectResourceCounter.Create(hands, ResourceType.Wood, 1);
        _level.Run(0.4f);
        var stone = CollectResourceCounter.Create(hands, ResourceType.Stone, 5);
        Assert.Same(wood, CollectResourceCounter.Create(hands, ResourceType.Wood, 2));
        Assert.Equal((3, 5), (wood.Value, stone.Value));
        Assert.True(stone.SceneObject.Find("Face")!.Transform.LocalPosition.Y > wood.SceneObject.Find("Face")!.Transform.LocalPosition.Y + 50);

        _level.Run(2);
        Assert.Equal(4, CollectResourceCounter.Create(hands, ResourceType.Wood, 4).Value);
    }

    [Fact]
    public void ACardIsLargeNearTheHeroAndGivesWayToHimAndTheHud()
    {
        var card = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_02")[0].Canvas.Transform;
        card.SetParent(null);
        card.SceneObject.SetActive(true);
        float SizeAt(Vector3 place)
        {
            card.Position = place;
            _level.Run(1.5f);
            return card.LocalScale.X;
        }

        var near = SizeAt(_level.Hero.Position + Vector3.UnitX);
        Assert.InRange(near, 0.011f, 0.013f);
        Assert.InRange(SizeAt(_level.Hero.Position - 5 * Vector3.UnitZ) / near, 0.4f, 0.8f);
        Assert.InRange(SizeAt(_level.Hero.Position + new Vector3(-0.8f, 1, 0)) / near, 0, 0.05f);

        var task = _level.World.Find<TaskCard>()!.Transform;
        var seen = task.GetComponentInParent<Canvas>()!.GetScreenPoint(task.TransformPoint(new Vector3(200, -70, 0)));
        Assert.InRange(SizeAt(_level.World.Find<IGameplayCamera>()!.Camera.ScreenToRay(seen).At(24)) / near, 0, 0.05f);
    }
}
