using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>Players who do not do what the card says, or not at once.</summary>
public sealed class DetourTests
{
    [Fact]
    public void AChestThatWasLeftClosedIsThereAgainUntilItIsOpened()
    {
        using var level = new PlayedLevel();
        var player = new Player(level);
        player.Begin();
        player.PlayMission();
        player.PayAt(GetSite("Cell_01"));
        var coins = level.Save.GetMoney();

        level.Restart();
        player.Begin();
        player.WalkTo("Cell_01/Chest");
        player.Rest(5);
        Assert.Equal(coins + GameSettings.Instance.ChestMoneyAmount, level.Save.GetMoney());

        level.Restart();
        level.Run(3);
        Assert.Null(level.World.Find<OfferResource>());
    }

    [Fact]
    public void NoPadTakesGoodsBeforeAllThatItAsksForCanBeHad()
    {
        using var level = new PlayedLevel();
        Assert.Equal("Cell_01 Cell_02", GetOpenPads());
        Buy("Cell_01", "Cell_02", "Forge");
        Assert.Equal("Cell_03 Cell_04", GetOpenPads());
        level.Restart();
        Assert.Equal("Cell_03 Cell_04", GetOpenPads());
        Buy("Cell_03", "Cell_04", "Cell_05", "Cell_06", "Cell_07", "Cell_09");
        Assert.Equal("Cell_08 Cell_10 Cell_11", GetOpenPads());
        Buy("WoodFactory");
        level.Restart();
        Assert.Equal("Cell_08 Cell_10 Cell_11 Cell_12", GetOpenPads());

        static string GetOpenPads() => string.Join(' ', IslandMissionsSet.Instance!.GetResourceReceiversByMask("Cell")
            .Where(pad => pad.SceneObject.IsActiveInHierarchy).Select(pad => pad.ProductId).Order());

        static void Buy(params string[] products)
        {
            foreach (var product in products)
                GetSite(product).GetComponentInParent<UnlockableByResource>(includeInactive: true)!.Purchase();
        }
    }

    [Fact]
    public void TheCardFillsWithAPaymentThatDoesNotCountYet()
    {
        using var level = new PlayedLevel();
        var player = new Player(level);
        player.Begin();
        player.PlayMission();
        // The player may have felled more than he needed, and the land must stay half paid.
        level.Save.RemoveResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, level.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Wood) - 3, "test");
        player.WalkTo("Cell_01/Pad");
        var card = level.World.Find<TaskCard>()!;
        var fill = card.GetComponentInChildren<BegunFill>()!.GetComponent<Image>()!;
        // From the first piece on.
        Assert.True(level.World.RunUntil(() => fill.Amount > 0, 3));
        Assert.InRange(fill.Amount, 0, 0.15f);
        player.Rest(3);
        Assert.InRange(GetSite("Cell_01").GetFillAmount(), 0.1f, 0.9f);
        Assert.Equal(GetSite("Cell_01").GetFillAmount(), fill.Amount, 0.01f);
        Assert.Equal((0, 0f), (card.CurrentValue, card.GetComponentInChildren<UIProgressBar>()!.Progress));
    }

    [Fact]
    public void WhoRunsOverAPadAndStopsAtTheWaterPays()
    {
        using var level = new PlayedLevel(GameSaveData.LevelName);
        var hero = Location.Instance!.PlayerCharacter!;
        var missed = new List<string>();
        foreach (var pad in IslandMissionsSet.Instance!.GetResourceReceiversByMask("Cell").OrderBy(pad => pad.ProductId))
        {
            pad.SceneObject.SetActive(true);
            level.Visit(pad.Transform);
            var way = pad.Transform.Parent!.SceneObject.Find("Sea")!.Transform.Position - pad.Transform.Position;
            for (var step = 0; step < 40; step++)
                hero.Agent.Move(0.08f * (MathF.Abs(way.X) > MathF.Abs(way.Z) ? Vector3.UnitX * MathF.Sign(way.X) : Vector3.UnitZ * MathF.Sign(way.Z)));
            level.Run(0.3f);
            if (pad.Targets.Count == 0)
                missed.Add($"{pad.ProductId} from {hero.Transform.Position - pad.Transform.Position}");
            pad.Unlock();
            level.Visit(Location.Instance.Transform);
            level.Visit(pad.Transform);
            level.Run(1);
        }
        Assert.True(missed.Count == 0, string.Join(", ", missed));
    }

    private static LimitedResourceReceiverBase GetSite(string product) => IslandMissionsSet.Instance!.GetResourceReceiversByName(product)[0];
}
