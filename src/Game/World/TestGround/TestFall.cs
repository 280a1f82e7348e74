namespace Tidemark.Game;

/// <summary>Lets an animal fall and lie on the ground. In the game itself hunted animals leave no body.</summary>
public sealed class TestFall : ResourceCollectorTrigger
{
    [Authored(IsMain = true)] private AIAnimalType _type;
    [Authored] private Transform _place = null!;

    protected override void OnBeginInteraction(ResourceCollector target) => AIAnimalDeath.Create(_type, _place, fast: false);
}
