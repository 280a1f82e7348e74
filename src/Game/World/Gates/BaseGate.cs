namespace Tidemark.Game;

/// <summary>A way from one level into another.</summary>
public abstract class BaseGate : Component;
