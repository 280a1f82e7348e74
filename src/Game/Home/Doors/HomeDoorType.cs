namespace Tidemark.Game;

/// <summary>Where a door leads.</summary>
public enum HomeDoorType
{
    RoomEntering = 0,
    HomeEntering = 1,
    HomeExit = 2,
}
