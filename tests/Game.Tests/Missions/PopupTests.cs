namespace Tidemark.Game.Tests;

public sealed class PopupTests
{
    private static PlayedIsland Visit(string scene)
    {
        var island = new PlayedIsland(scene);
        LoneScene.Prepare();                                // with the texts
        island.World.Tick();
        return island;
    }

    private static string? Text(PlayedIsland island) => island.Popups.Count == 0 ? null : island.Popups[^1].GetComponentInChildren<Text>()!.Value;

    [Fact]
    public void ASiteTellsWhereItsGoodsGrow()
    {
        using var island = Visit("""
            /House: { prefab: HouseSite }
            /Palm: { prefab: Palm, position: 20 0 }
            /Island: { IslandMissionsSet: { resourceReceivers: ~/*, resourceEmitters: ~/* } }
            """);
        island.WalkTo(0, -3.1f);
        island.Run(0.5f);
        Assert.Equal(MessageInfoType.BaseButton, Assert.Single(island.Popups).Type);
        island.WalkTo(0, -20);
        island.Run(0.5f);
        Assert.Empty(island.Popups);

        // Who brings some needs no advice.
        island.Carry(ResourceType.Wood, 1);
        island.WalkTo(0, -3.1f);
        island.Run(0.5f);
        Assert.Empty(island.Popups);
    }

    [Fact]
    public void APopupGoesWithItsPlace()
    {
        using var island = Visit("/Place: { layer: PlayerTrigger, SphereCollider: { radius: 2, isTrigger: true }, MessageInfoHandler: }");
        island.WalkTo(0, 0);
        island.Run(0.5f);
        Assert.Single(island.Popups);
        island.Get<Transform>("Place").SceneObject.SetActive(false);
        island.Run(0.5f);
        Assert.Empty(island.Popups);
    }

    [Fact]
    public void FirstFindsIntroduceThemselves()
    {
        using var island = Visit("/Finds: { MessageInfoHandlerFirstTimeFoundResource: { anchor: ., autoHideEnabled: true, autoHideTime: 2 } }");
        island.Carry(ResourceType.Wood, 1);                 // everybody knows it
        Assert.Empty(island.Popups);
        island.Carry(ResourceType.FossilHeart1, 1);
        Assert.Contains("Four parts make a monument.", Text(island));
        island.Run(2.5f);
        Assert.Empty(island.Popups);
        island.Carry(ResourceType.FossilHeart2, 1);
        Assert.Empty(island.Popups);

        foreach (var blueprint in (string[])["StoneFactory", "Armory", "GoldFactory"])
        {
            island.Save.PurchaseBlueprintProduct(blueprint);
            Assert.Equal(blueprint != "GoldFactory", island.Popups.Count == 1);
            island.Run(2.5f);
        }
    }

    [Fact]
    public void WhatAMissionSaysStaysUntilItTakesItBack()
    {
        using var island = Visit("/Task: { ShowMessageMissionAction: { message: ok_key, anchor: . }, HideMessageMissionAction: . }");
        island.Get<HideMessageMissionAction>("Task").Execute();
        island.Get<ShowMessageMissionAction>("Task").Execute();
        island.Run(5);
        Assert.Single(MessageFactory.Instance.ActiveProducts);
        island.Get<HideMessageMissionAction>("Task").Execute();
        island.Run(1);
        Assert.Empty(MessageFactory.Instance.ActiveProducts);
    }
}
