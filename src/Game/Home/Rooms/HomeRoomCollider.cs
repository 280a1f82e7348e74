namespace Tidemark.Game;

/// <summary>Marks the box that a room of the home fills. At present nothing reads the mark.</summary>
public sealed class HomeRoomCollider : Component;
