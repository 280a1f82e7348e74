namespace Tidemark.Engine;

/// <summary>Takes touches and draws nothing.</summary>
public sealed class HitArea : Graphic;
