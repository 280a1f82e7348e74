using System.Numerics;

namespace Tidemark.Game;

/// <summary>Creates goods and effects once before the player sees the level, so that the first blow is as smooth as all others.</summary>
public sealed class PoolRehearsal : Component
{
    private const int Frames = 3;                   // ticks, after which everything that was created has run at least once

    private static readonly Vector3 Backstage = new(0, -100, -1000);

    protected override void OnStarted() => StartRoutine(Rehearse());

    private static IEnumerator<Wait> Rehearse()
    {
        var products = new List<IBaseFactoryProduct>();
        foreach (var type in FindTypes())
            products.Add(Resource.Create(type, Backstage, 1, ResourceBehaviourType.DontDestroy, ""));
        foreach (var effect in (CustomVfxType[])[CustomVfxType.FxLeaves, CustomVfxType.FxFirePoof, CustomVfxType.FxStars])
            products.Add(CustomVfx.Create(effect, Backstage));
        var chest = OfferResourceFactory.Instance.Create(OfferResourceType.Chest);
        chest.Transform.Position = Backstage;
        products.Add(chest);
        products.Add(CollectResourceCounter.Create(Backstage));
        // The first object that can fall starts the physics simulation, which takes a moment. So a stone falls here, out of sight.
        var stone = World.Current.CreateObject("Stone");
        stone.Transform.Position = Backstage;
        stone.AddComponent<BoxCollider>();
        stone.AddComponent<RigidBody>(body => body.IsKinematic = false);
        // The first access reads the list of sounds.
        _ = FeedbacksLibrary.Instance;
        for (var i = 0; i < Frames; i++)
            yield return Wait.Frame;
        foreach (var product in products)
            product.Destroy();
        World.Current.Destroy(stone);
    }

    private static HashSet<ResourceType> FindTypes() =>
        [ResourceType.Wood, ResourceType.Money, .. IslandMissionsSet.Instance?.ResourceEmitters.OfType<ResourceEmitter>().Select(emitter => emitter.ResourceType) ?? []];
}
