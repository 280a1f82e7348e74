namespace Tidemark.Game;

/// <summary>Hands out the pieces of land of the grid map.</summary>
public sealed class UIMapCellFactory : TypedFactory<UIMapCellFactory, UIMapCell, string>;
