namespace Tidemark.Game;

/// <summary>A step that the player owns.</summary>
public sealed class ResearchLabBlueprintPurchasedState : ResearchLabBlueprintItemState;
