namespace Tidemark.Game;

/// <summary>The rooms of the home. Saved by name.</summary>
public enum HomeRoomType
{
    DefaultRoom = 0,
    RightRoom = 1,
    LeftRoom = 2,
    FrontRoom = 3,
    SideRightRoom = 4,
    SideLeftRoom = 5,
    FarRoom = 6,
    FarRightRoom = 7,
    FarLeftRoom = 8,
}
