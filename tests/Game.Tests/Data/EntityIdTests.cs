using System.Globalization;

namespace Tidemark.Game.Tests;

public sealed class EntityIdTests
{
    [Fact]
    public void ObjectsMadeInPlayGetTheSmallestFreeNumber()
    {
        using var world = Start("/Ids: { DynamicEntityIdsController: }\n/Worker:\n  DynamicEntityId: Tree_Big\n  at: [0 0, 1 0, 2 0]\n/Nameless: { DynamicEntityId: }");
        var workers = world.FindAll<DynamicEntityId>().Where(id => id.BaseID.Length > 0).ToArray();
        Assert.Equal((false, "Tree_Big"), (workers[0].IsValid, workers[0].Id));
        workers[0].SetId(null);
        workers[1].SetId("Tree_Big_4");
        workers[2].SetId("");
        Assert.Equal(["Tree_Big_0", "Tree_Big_4", "Tree_Big_1"], workers.Select(worker => worker.Id));

        workers[0].ResetId();
        workers[2].SetId("");
        Assert.Equal(("Tree_Big_0", 0), (workers[2].Id, workers[2].Index));

        workers[1].SetId("oddly named");
        Assert.Equal(-1, workers[1].Index);
        var nameless = world.FindAll<DynamicEntityId>().Single(id => id.BaseID.Length == 0);
        nameless.ResetId();
        nameless.SetId(null);
        Assert.Equal("GeneratedId_0", nameless.Id);
    }

    [Theory]
    [InlineData("en-US")]
    [InlineData("de-DE")]
    public void AnIdFromAPlaceIsTheSameInAllLanguages(string language)
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo(language);
        try
        {
            using var world = Start("/Tree: { EntityId: Tree_7 }\n/Chest: { position: 12.5 -0.04 -3.1, ProxyEntityId: { id: Chest, reference: ../Tree } }");
            var id = world.Find<ProxyEntityId>()!;
            Assert.Equal("Chest_Tree_7_Level_(12.5, 0.0, -3.1)", id.Id);
            id.Transform.Position = default;
            Assert.Equal("Chest_Tree_7_Level_(12.5, 0.0, -3.1)", id.Id);
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    private static World Start(string scene)
    {
        var content = new ContentLibrary(typeof(EntityId).Assembly);
        content.AddText("Level.scene.yaml", scene);
        var world = new World(content) { ThrowsErrors = true };
        world.ActiveScene = world.LoadScene("Level");
        return world;
    }
}
