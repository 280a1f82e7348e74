namespace Tidemark.Game;

/// <summary>Makes sure that the next chance to offer the player a better tool is taken.</summary>
public sealed class ForceCreateToolOfferMissionAction : IslandAdditionalMissionAction
{
    public override void Execute() => OfferResource.ForceCreateTool = true;
}
