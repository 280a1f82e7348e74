using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>A hut costs wood and planks, and the mill makes planks of wood, too.</summary>
public sealed class WoodForPlanksTests : IDisposable
{
    private readonly PlayedLevel _level = new();
    private readonly ResourceReceiver _mat;
    private readonly int _wood, _planks, _sources;

    public WoodForPlanksTests()
    {
        _level.SkipTo("Build_SettlementHut2");
        new Player(_level).Begin();
        _mat = _level.World.FindAll<ResourceReceiver>().Single(receiver => receiver.ResourceStorage.Id == "WoodFactoryIn");
        (_wood, _planks) = (Needs.Of(ResourceType.Wood).Kept, Needs.Of(ResourceType.WoodenPlank).Lacking);
        _sources = Needs.Of(ResourceType.Wood).ForMaking;
        Bag.RemoveResource(ResourceType.Wood, Bag.GetResource(ResourceType.Wood), "test");
        Bag.AddResource(ResourceType.Wood, _wood, "test");
    }

    private ResourceStorageContainer Bag => _level.Save.Backpack;
    private Vector3 Goal => _level.World.Find<HintArrow>()!.Goal;

    public void Dispose() => _level.Dispose();

    [Fact]
    public void HeGathersForBothBeforeTheArrowLeadsToTheMill()
    {
        SetRoom(_planks + _sources);
        _level.Run(8);
        Assert.Contains(_level.World.FindAll<ResourceEmitter>(), tree => tree.ResourceType == ResourceType.Wood && tree.Transform.Position == Goal);
        Bag.AddResource(ResourceType.Wood, _sources, "test");
        _level.Run(2);
        Assert.Equal(_mat.Transform.Position, Goal);
        StandOnMat();
        _level.Run(12);
        Assert.Equal((_wood, 0), (Bag.GetResource(ResourceType.Wood), Needs.Of(ResourceType.Wood).ToFetch));
    }

    [Fact]
    public void WithoutRoomForBothHeStaysAtTheMillUntilItHasItsShare()
    {
        SetRoom(_planks);
        _level.Run(8);
        Assert.Equal(_mat.Transform.Position, Goal);
        StandOnMat();
        while (Bag.GetResource(ResourceType.Wood) > _wood - _sources)
        {
            Assert.Equal(_mat.Transform.Position, Goal);
            _level.Run(0.1f);
        }
        _level.Run(2);
        Assert.NotEqual(_mat.Transform.Position, Goal);
    }

    [Fact]
    public void WhoRunsAcrossTheMatKeepsWhatTheHutCosts()
    {
        SetRoom(_planks + _sources);
        _level.Run(8);
        for (var step = 0; step < 60; step++)
        {
            if (step == 5)
                StandOnMat();
            _level.Hero.GetComponent<NavAgent>()!.Move(new Vector3(step % 20 < 10 ? 0.05f : -0.05f, 0, 0));
            _level.World.Tick();
        }
        Assert.Equal(_wood, Bag.GetResource(ResourceType.Wood));
        Assert.True(_level.World.RunUntil(() => Bag.GetResource(ResourceType.Wood) < _wood, 1));
    }

    private void SetRoom(int places) => _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, Bag.ResourcesTotal + places);

    private void StandOnMat() => _level.Hero.GetComponent<NavAgent>()!.Warp(_mat.Transform.Position);
}
