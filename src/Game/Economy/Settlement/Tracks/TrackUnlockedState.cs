namespace Tidemark.Game;

/// <summary>The step on offer, with its price.</summary>
public sealed class TrackUnlockedState : TrackItemState;
