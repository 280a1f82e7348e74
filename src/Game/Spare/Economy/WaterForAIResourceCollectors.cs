namespace Tidemark.Game;

/// <summary>Water in which workers swim.</summary>
public sealed class WaterForAIResourceCollectors : BehaviourTrigger<AIResourceCollector>
{
    protected override void OnBeginInteraction(AIResourceCollector target) => target.FisherState = true;
    protected override void OnEndInteraction(AIResourceCollector target) => target.FisherState = false;
}
