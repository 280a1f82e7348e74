namespace Tidemark.Game;

/// <summary>The look of a blueprint that the player owns.</summary>
public sealed class ResearchLabBlueprintPurchasedState : ResearchLabBlueprintItemState;
