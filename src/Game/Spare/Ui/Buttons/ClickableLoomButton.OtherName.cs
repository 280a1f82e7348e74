namespace Tidemark.Game;

/// <summary>The same button by the other name that scenes may use.</summary>
public sealed class ClickableLoomButton2 : ClickableLoomButton;
