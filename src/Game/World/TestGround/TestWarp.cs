namespace Tidemark.Game;

/// <summary>Brings the hero to another place, as a scene may do.</summary>
public sealed class TestWarp : ResourceCollectorTrigger
{
    [Authored(IsMain = true)] private WarpPlayerCharacter _goal = null!;

    protected override void OnBeginInteraction(ResourceCollector target) => _goal.DoWarpPlayerCharacter();
}
