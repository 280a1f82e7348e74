using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class StrayTests
{
    private const string Pasture = """
        /Herd: { AnimalManager: }
        /Pasture: { Zone, EntityId: pasture, /Stray: { AnimalSpawnPoint: { animalTypes: Sheep }, at: [-4 6, 4 6] } }
        """;

    [Fact]
    public void AnAnimalStraysIntoAZoneAndTheNextOneComesAfterItWasTaken()
    {
        GameSaveData save;
        using (var wilds = new PlayedWilds(Pasture))
        {
            wilds.Run(1);
            Assert.Single(AIAnimalFactory.Instance.ActiveProducts).Destroy();
            save = wilds.Save;
        }
        Assert.Equal(0, CountLater(minutes: 5));
        Assert.Equal(1, CountLater(minutes: 11));

        int CountLater(int minutes)
        {
            using var wilds = new PlayedWilds(Pasture, save, TestWorld.FirstDay.AddMinutes(minutes));
            wilds.Run(1);
            return AIAnimalFactory.Instance.ActiveProducts.Count;
        }
    }

    [Fact]
    public void AFallenAnimalLooksLikeTheLivingAndSinks()
    {
        using var wilds = new PlayedWilds("/Place: { position: 3 3, rotation: 90 }");
        var body = AIAnimalDeath.Create(AIAnimalType.WildBoar, wilds.Get<Transform>("Place"), fast: true);
        Assert.Equal(new Vector3(3, 0, 3), body.Transform.Position);
        Assert.Same(wilds.World.Content.Find<ModelRecipe>("WildBoar"), body.GetComponentInChildren<Model>()!.Shape);
        // It lies there at once.
        wilds.Run(0.1f);
        var head = body.GetComponentInChildren<Animator>()!.Joint("head")!;
        var fallen = head.Position;
        wilds.Run(2);
        Assert.Equal(0, Vector3.Distance(fallen, head.Position), 0.01f);
        wilds.Run(7.4f);
        Assert.Empty(AIAnimalDeathFactory.Instance.ActiveProducts);
    }
}
