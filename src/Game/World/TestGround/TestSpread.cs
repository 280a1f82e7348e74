namespace Tidemark.Game;

/// <summary>Moves the parts of a small island away from each other, once.</summary>
public sealed class TestSpread : ResourceCollectorTrigger
{
    [Authored(IsMain = true)] private IslandCalculator _calculator = null!;

    protected override void OnCreated() => _calculator.CollectIslandParts();
    protected override void OnBeginInteraction(ResourceCollector target) => _calculator.MoveIslandParts();
}
