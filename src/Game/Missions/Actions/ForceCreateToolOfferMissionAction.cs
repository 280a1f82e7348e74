namespace Tidemark.Game;

/// <summary>At the next opportunity a tree or rock gives a chest that offers a golden tool for a while. Otherwise such a chest comes only by chance.</summary>
public sealed class ForceCreateToolOfferMissionAction : IslandAdditionalMissionAction
{
    public override void Execute() => OfferResource.ForceCreateTool = true;
}
