namespace Tidemark.Game;

/// <summary>The same shadow by the other name that scenes may use.</summary>
public sealed class UiShadow : UIShadow;
