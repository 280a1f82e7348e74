namespace Tidemark.Game;

/// <summary>The mat at the laboratory's door.</summary>
public sealed class ResearchLabScreenTrigger : ScreenTrigger<ResearchLabScreen, ResearchLabScreen.Parameters>
{
    [Authored(IsMain = true)] private SettlementResearchLabTrigger _lab = null!;

    protected override bool CanOpen => _lab.HasPlans;
    protected override ResearchLabScreen.Parameters Parameters => _lab.Offer;
}
