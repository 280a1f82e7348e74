namespace Tidemark.Game;

/// <summary>The next chance to offer a better tool is taken.</summary>
public sealed class ForceCreateToolOfferMissionAction : IslandAdditionalMissionAction
{
    public override void Execute() => OfferResource.ForceCreateTool = true;
}
