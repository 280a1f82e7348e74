namespace Tidemark.Game;

/// <summary>The look of a step that the player owns.</summary>
public sealed class ResearchLabBlueprintPurchasedState : ResearchLabBlueprintItemState;
