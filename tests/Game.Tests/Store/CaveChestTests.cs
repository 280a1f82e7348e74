using System.Globalization;

namespace Tidemark.Game.Tests.Store;

public sealed class CaveChestTests
{
    private const string Cave = """
        /Chest: { prefab: CaveChest, position: 1.3 0 3.7 }
        /Level: { Location:, GameSession:, Canvas: }
        /Foes: { CaveEnemySet: }

        """;

    [Theory]
    [InlineData(true, true)]
    [InlineData(false, false)]              // without foes nobody knows whether the cave is done
    public void AChestStaysOpenWhateverLanguageTheSystemSpeaks(bool hasFoes, bool staysOpen)
    {
        var culture = CultureInfo.CurrentCulture;
        try
        {
            CultureInfo.CurrentCulture = new CultureInfo("en-US");
            var save = new GameSaveData();
            using (var world = Enter(save, hasFoes))
            {
                var chest = world.Find<ChestResourceCollectAction>()!;
                Assert.Equal("Grotto-15.38-Chest-0", chest.StaticObjectId);
                chest.FakeCollect();
                world.Run(1);
            }
            CultureInfo.CurrentCulture = new CultureInfo("de-DE");
            using (var world = Enter(save, hasFoes))
                Assert.Equal(!staysOpen, world.Find<ChestResourceCollectAction>()!.GetComponent<SphereCollider>()!.Enabled);
        }
        finally
        {
            CultureInfo.CurrentCulture = culture;
        }
    }

    private static World Enter(GameSaveData save, bool hasFoes)
    {
        var content = GameContent.Read();
        content.AddText("Grotto.scene.yaml", hasFoes ? Cave : Cave.Replace("/Foes: { CaveEnemySet: }\n", "", StringComparison.Ordinal));
        var world = TestWorld.Create(content);
        TestWorld.BeginSave(save);
        LoneScene.Prepare();
        world.LoadScene("Grotto");
        world.Run(0.1f);
        return world;
    }
}
