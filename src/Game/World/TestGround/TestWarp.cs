namespace Tidemark.Game;

/// <summary>Tries out <see cref="WarpPlayerCharacter"/>, with which a scene can bring the hero to another place.</summary>
public sealed class TestWarp : ResourceCollectorTrigger
{
    [Authored(IsMain = true)] private WarpPlayerCharacter _goal = null!;

    protected override void OnBeginInteraction(ResourceCollector target) => _goal.DoWarpPlayerCharacter();
}
