namespace Tidemark.Game;

/// <summary>Lets a chest that offers a better tool jump out at the next opportunity, and not only by chance.</summary>
public sealed class ForceCreateToolOfferMissionAction : IslandAdditionalMissionAction
{
    public override void Execute() => OfferResource.ForceCreateTool = true;
}
