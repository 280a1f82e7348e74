namespace Tidemark.Game;

/// <summary>The same counter by the other name that scenes may use.</summary>
public sealed class UiIntTextValue : UIIntTextValue;
