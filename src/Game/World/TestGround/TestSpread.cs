namespace Tidemark.Game;

/// <summary>Draws the parts of a small island apart, once.</summary>
public sealed class TestSpread : ResourceCollectorTrigger
{
    [Authored(IsMain = true)] private IslandCalculator _calculator = null!;

    protected override void OnCreated() => _calculator.CollectIslandParts();
    protected override void OnBeginInteraction(ResourceCollector target) => _calculator.MoveIslandParts();
}
