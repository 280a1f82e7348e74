namespace Tidemark.Game.Tests;

public sealed class GameplayDataTests
{
    [Fact]
    public void EachBoostChangesItsOwnValueAlone()
    {
        using var arena = new Arena(prepare: save => save.UnlockUpgrade(UpgradeType.Axe));
        var values = GameplayData.Instance!;
        var (bag, finds, tools, seeds) = (values.PlayerBag.Value, values.ArtifactDrop.Value, values.Axe.Value, values.SeedTool.Value);
        arena.Save.EnsureItemEquipped("deep_pouch", ItemRarity.Common);
        Assert.True(values.PlayerBag.Value >= bag + 30);
        Assert.Equal(finds, values.ArtifactDrop.Value);
        arena.Save.EnsureItemEquipped("sea_compass", ItemRarity.Common);
        Assert.True(values.Axe.Value >= tools + 1);
        // It makes tools better, but gives none.
        Assert.Equal(0, values.HuntTool.Value);
        Assert.Equal((bag, seeds), (values.PlayerBag.Value, values.SeedTool.Value));
    }

    [Fact]
    public void ASwordCountsBeforeAnybodyHasLearnedToFight()
    {
        using var arena = new Arena();
        arena.Save.EnsureItemEquipped("iron_sword", ItemRarity.Common);
        Assert.True(GameplayData.Instance!.AttackPower.Value > 0);
    }

    [Fact]
    public void WhoListensHearsThePresentValueFirstAndEachChangeOnce()
    {
        using var arena = new Arena();
        var heard = new List<float>();
        GameplayData.Instance!.Health.Subscribe(heard.Add);
        GameplayData.Instance.Initialize();
        arena.Save.AddLevel(UpgradeType.PlayerHealth);
        Assert.Equal([100, 100, 125], heard);
    }
}
