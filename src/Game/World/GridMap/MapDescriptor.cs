namespace Tidemark.Game;

/// <summary>Puts a piece of a level on the grid map. Its type is the name of the piece.</summary>
public sealed class MapDescriptor : TypedFactoryProduct<string>;
