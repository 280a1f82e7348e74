namespace Tidemark.Game;

/// <summary>The look of a thing that the player owns.</summary>
public sealed class ResearchLabBlueprintPurchasedState : ResearchLabBlueprintItemState;
