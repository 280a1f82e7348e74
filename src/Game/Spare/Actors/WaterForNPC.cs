namespace Tidemark.Game;

/// <summary>Water in which people swim.</summary>
public sealed class WaterForNPC : BehaviourTrigger<AINPC>
{
    protected override void OnBeginInteraction(AINPC target) => target.FisherState = true;
    protected override void OnEndInteraction(AINPC target) => target.FisherState = false;
}
