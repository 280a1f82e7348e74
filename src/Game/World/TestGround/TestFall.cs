namespace Tidemark.Game;

/// <summary>Lets an animal lie there as if it had fallen, which no hunt does.</summary>
public sealed class TestFall : ResourceCollectorTrigger
{
    [Authored(IsMain = true)] private AIAnimalType _type;
    [Authored] private Transform _place = null!;

    protected override void OnBeginInteraction(ResourceCollector target) => AIAnimalDeath.Create(_type, _place, fast: false);
}
