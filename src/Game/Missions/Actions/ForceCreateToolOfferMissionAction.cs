namespace Tidemark.Game;

/// <summary>Lets a chest that offers a golden tool jump out as soon as possible where the hero strikes. If that is a crop, no chest comes.</summary>
public sealed class ForceCreateToolOfferMissionAction : IslandAdditionalMissionAction
{
    public override void Execute() => OfferResource.ForceCreateTool = true;
}
