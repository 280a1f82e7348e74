namespace Tidemark.Game;

/// <summary>Takes touches in its whole rectangle and draws nothing.</summary>
public sealed class RaycastTargetArea : Graphic;
