using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>Goods that the present mission asks for stay with the player, or come back to him.</summary>
public sealed class LeftGoodsTests : IDisposable
{
    private readonly PlayedLevel _level = new();
    private readonly ResourceType _type;
    private readonly int _price;

    public LeftGoodsTests()
    {
        _level.SkipTo("Dynamic-PurchaseCell-Cell_03");
        new Player(_level).Begin();
        _level.Run(0.5f);
        var part = MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!.ResourceSets[0];
        (_type, _price) = (part.Type, part.Count);
        Bag.ResourcesLimit = _price + 10;
        foreach (var (type, amount) in Bag.GetResources().ToList())
            Bag.RemoveResource(type, amount, "test");
    }

    private ResourceStorageContainer Bag => _level.Save.Backpack;

    public void Dispose() => _level.Dispose();

    [Fact]
    public void WhatHisTaskAsksForIsThrownAwayOnlyWhenNothingElseIsChosen()
    {
        Bag.AddResource(_type, _price + 6, "test");
        Bag.AddResource(ResourceType.Burger, 4, "test");
        InventoryScreen.Show();
        _level.Run(0.5f);
        ThrowAway(_type, ResourceType.Burger);
        Assert.Equal((_price, 0), (Bag.GetResource(_type), Bag.GetResource(ResourceType.Burger)));
        var reason = LocalizationService.Instance.GetLocalizedString("rest_for_tasks_key");
        Assert.Contains(_level.World.Find<CommonAlert>()!.GetComponentsInChildren<Text>(), text => text.Value == reason);
        // A second tap is not meant for what stayed.
        ThrowAway();
        Assert.Equal(_price, Bag.GetResource(_type));
        ThrowAway(_type);
        Assert.Equal(0, Bag.GetResource(_type));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void WhoLacksWhatHeThrewAwayGetsItBackAtAShortStop(int missing, bool isTaken)
    {
        Bag.AddResource(_type, _price - missing, "test");
        var place = _level.Hero.Position;
        _level.Hero.GetComponent<NavAgent>()!.Warp(place + 8 * Vector3.UnitX);
        Resource.Create(_type, place, 1, ResourceBehaviourType.ThrownAway | ResourceBehaviourType.Static, "test");
        _level.Run(0.2f);
        _level.Hero.GetComponent<NavAgent>()!.Warp(place);
        _level.Run(0.9f);
        Assert.Equal(_price - missing + (isTaken ? 1 : 0), Bag.GetResource(_type));
    }

    [Theory]
    [InlineData(true, false, 40, 3)]
    [InlineData(true, false, 80, 0)]
    [InlineData(true, true, 40, 0)]                         // he made room for something else
    [InlineData(false, false, 40, 0)]
    public void WhatHisTaskLacksWaitsAMinuteForWhoHasToMakeRoom(bool isWanted, bool hasEnough, float seconds, int taken)
    {
        var (type, held) = (isWanted ? _type : ResourceType.Burger, hasEnough ? _price : 0);
        Bag.AddResource(type, held, "test");
        Bag.AddResource(ResourceType.Vegetable, Bag.ResourcesLimit, "test");
        Resource.Create(type, _level.Hero.Position + 9 * Vector3.UnitX, 3, ResourceBehaviourType.Default, "test");
        _level.Run(seconds);
        Bag.RemoveResource(ResourceType.Vegetable, int.MaxValue, "test");
        _level.Run(3);
        Assert.Equal(held + taken, Bag.GetResource(type));
    }

    private void ThrowAway(params ResourceType[] types)
    {
        var screen = UIScreenLayout.FindScreen<InventoryScreen>()!;
        foreach (var type in types)
            _level.World.Ui.Click(screen.GetComponentsInChildren<InventoryElement>().First(cell => cell.ResourceType == type).GetComponentInChildren<LoomButton>()!);
        _level.World.Ui.Click(screen.SceneObject.Find("Panel/Content/Drop")!.GetComponent<LoomButton>()!);
    }
}
