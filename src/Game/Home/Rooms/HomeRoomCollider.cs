namespace Tidemark.Game;

/// <summary>Marks the box that a room of the home fills.</summary>
public sealed class HomeRoomCollider : Component;
