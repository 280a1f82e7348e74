namespace Tidemark.Game.Tests;

/// <summary>What the task card says of goods that a mill makes.</summary>
public sealed class MadeGoodsTests : IDisposable
{
    private readonly PlayedLevel _level = new();

    public void Dispose() => _level.Dispose();

    [Fact]
    public void TheCardCountsWhatGoesIntoThemUntilTheMillHasAll()
    {
        var card = CardOf("Dynamic-CollectResource-FishSoup-10");
        var (source, number) = (card.Find("Task/Making/Source")!, card.Find("Task/Making/Source/Number")!.GetComponent<Text>()!);
        var (bag, mill) = (_level.Save.Backpack, Mills.Find(ResourceType.FishSoup)!);
        var (numbers, widths) = (new List<string>(), new HashSet<float>());
        Assert.Equal("20", number.Value);
        Give(11);
        // Neither the fish that he brings nor the soup that he takes changes the number: both are for the same ten bowls.
        StandAt("In", () => bag.GetResource(ResourceType.Fish) == 0);
        StandAt("Out", () => bag.GetResource(ResourceType.FishSoup) == 5);
        Assert.Equal(["11/20"], numbers.Distinct());

        Give(9);
        Assert.True(source.Find("Check")!.IsActiveInHierarchy);
        StandAt("In", () => bag.GetResource(ResourceType.Fish) == 0);
        _level.Run(0.1f);
        Assert.Equal((false, "5 / 10"), (source.IsActive, card.Find("Task/Bar/Counted/Value")!.GetComponent<Text>()!.Value));
        // The card keeps its size until it turns.
        StandAt("Out", () => !card.Find("Task")!.IsActive);
        Assert.Single(widths);

        void Give(int fish)
        {
            bag.AddResource(ResourceType.Fish, fish, "test");
            _level.Run(0.1f);
        }

        void StandAt(string place, Func<bool> isDone)
        {
            _level.Hero.GetComponent<NavAgent>()!.Warp(mill.SceneObject.Find(place)!.Transform.Position);
            Assert.True(_level.World.RunUntil(() =>
            {
                if (isDone())
                    return true;
                numbers.Add(source.IsActive ? number.Value : "");
                widths.Add(card.GetComponent<Box>()!.Size.X);
                return false;
            }, 30), $"Nothing more moves at {place}.");
        }
    }

    [Theory]
    [InlineData("Dynamic-CollectResource-StoneBrick-60")]   // which lie there, as nobody makes them on that island
    [InlineData("Dynamic-CollectResource-Wool-12")]         // of sheep that he leads there one by one
    [InlineData("UL_Collect_PotionRed")]                    // of what other mills make
    public void WhatHeCannotSimplyGatherForAMillIsNotCounted(string mission) =>
        Assert.False(CardOf(mission).Find("Task/Making/Source")!.IsActive);

    private SceneObject CardOf(string mission)
    {
        _level.SkipTo(mission);
        new Player(_level).Begin();
        _level.Save.Backpack.Clear();
        _level.Run(0.5f);
        return _level.World.Find<TaskCard>()!.SceneObject;
    }
}
