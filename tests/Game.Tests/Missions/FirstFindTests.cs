using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class FirstFindTests
{
    [Fact]
    public void FirstFindsIntroduceThemselves()
    {
        using var island = Visit();
        island.Carry(ResourceType.Wood, 1);                 // everybody knows it
        Assert.Empty(island.Popups);
        island.Carry(ResourceType.FossilHeart1, 1);
        Assert.Contains("Four parts make a monument.", Text(island));
        island.Run(3.5f);
        Assert.Empty(island.Popups);
        island.Carry(ResourceType.FossilHeart2, 1);
        Assert.Empty(island.Popups);
        island.Carry(ResourceType.ShellCoral, 1);
        Assert.Contains("Coral", Text(island));
        island.Run(3.5f);

        foreach (var blueprint in (string[])["StoneFactory", "Armory", "GoldFactory"])
        {
            island.Save.PurchaseBlueprintProduct(blueprint);
            Assert.Equal(blueprint != "GoldFactory", island.Popups.Count == 1);
            island.Run(3.5f);
        }
    }

    [Fact]
    public void WhatHeHasReadDoesNotComeAgainAfterItMadeWay()
    {
        using var island = Visit();
        var card = AddCard(island);
        island.Carry(ResourceType.FossilHeart1, 1);
        island.Run(0.5f);
        card.IsTaken = true;
        island.Run(0.5f);
        Assert.True(Assert.Single(island.Popups).IsWaiting);
        card.IsTaken = false;
        island.Run(0.5f);
        Assert.True(Eye.IsOn(Attention.Concerns));          // so the camera stays
        island.Run(1.8f);
        Assert.False(Assert.Single(island.Popups).IsWaiting);
        Assert.False(Eye.IsOn(Attention.Concerns));
        card.IsTaken = true;
        island.Run(0.5f);
        Assert.Empty(island.Popups);
    }

    [Fact]
    public void WhoHadNoEyeForAFindIsToldOfTheNextOne()
    {
        using var island = Visit();
        var card = AddCard(island);
        card.IsTaken = true;
        island.Carry(ResourceType.Scroll, 1);
        island.Run(9);
        card.IsTaken = false;
        island.Run(1);
        Assert.Empty(island.Popups);                        // by now he is about something else
        island.Carry(ResourceType.Scroll, -1);
        Assert.Empty(island.Popups);

        using var later = Visit(island.Leave());
        later.Carry(ResourceType.Scroll, 1);
        Assert.Contains("Scrolls", Text(later));
        later.Run(3.5f);
        later.Carry(ResourceType.Scroll, 1);
        Assert.Empty(later.Popups);
    }

    [Fact]
    public void WhatIsFoundTogetherIsToldInTurn()
    {
        using var island = Visit();
        island.Carry(ResourceType.Scroll, 1);
        island.Carry(ResourceType.Diamond, 1);
        island.Carry(ResourceType.Diamond, 1);
        Assert.Contains("Scrolls", Text(island));
        island.Run(3.5f);
        Assert.Contains("Diamonds", Text(island));
        island.Run(3.5f);
        Assert.Empty(island.Popups);
    }

    [Fact]
    public void AFindIsToldWhenTheWindowIsClosedAndAllHasComeOut()
    {
        using var island = Visit();
        island.World.Clock.Pause(island);
        island.Carry(ResourceType.Scroll, 1);
        island.Run(20);
        Moments.Current.Fly(1);
        island.World.Clock.Resume(island);
        island.Run(0.8f);
        Assert.True(Assert.Single(island.Popups).IsWaiting);
        island.Run(0.5f);
        Assert.False(Assert.Single(island.Popups).IsWaiting);
        Moments.Current.Fly(1);
        island.Run(0.2f);
        Assert.False(Assert.Single(island.Popups).IsWaiting);               // it was there first
    }

    private static PlayedIsland Visit(GameSaveData? save = null)
    {
        var island = new PlayedIsland("/Finds: { MessageInfoHandlerFirstTimeFoundResource: { anchor: ., autoHideEnabled: true, autoHideTime: 3 } }", save);
        LoneScene.Prepare();                                // with the texts
        island.World.Tick();
        return island;
    }

    private static string? Text(PlayedIsland island) => island.Popups.Count == 0 ? null : island.Popups[^1].GetComponentInChildren<Text>()!.Value;

    /// <summary>Adds a card that covers the whole picture as long as its place is taken.</summary>
    private static AirPlace AddCard(PlayedIsland island)
    {
        var card = new AirPlace(AirRank.Speech) { Room = new Rect(Vector2.Zero, island.World.Platform.Window.Size) };
        Airspace.Current.Add(card);
        return card;
    }
}
