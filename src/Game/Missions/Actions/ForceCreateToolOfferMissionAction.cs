namespace Tidemark.Game;

/// <summary>
/// Brings a chest that offers a golden tool for a while, and does not leave that to chance. It jumps out of what the hero strikes next, if that is a
/// tree or a rock. If it is a crop, no chest comes.
/// </summary>
public sealed class ForceCreateToolOfferMissionAction : IslandAdditionalMissionAction
{
    public override void Execute() => OfferResource.ForceCreateTool = true;
}
