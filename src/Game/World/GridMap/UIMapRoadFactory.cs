namespace Tidemark.Game;

/// <summary>Hands out the pieces of path of the grid map.</summary>
public sealed class UIMapRoadFactory : TypedFactory<UIMapRoadFactory, UIMapRoad, UIMapRoadType>;
