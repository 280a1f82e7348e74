namespace Tidemark.Game;

/// <summary>Lets a chest that offers a golden tool jump out of what the hero strikes next, unless that is a crop.</summary>
public sealed class ForceCreateToolOfferMissionAction : IslandAdditionalMissionAction
{
    public override void Execute() => OfferResource.ForceCreateTool = true;
}
