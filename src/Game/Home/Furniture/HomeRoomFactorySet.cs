namespace Tidemark.Game;

/// <summary>All that can be made for the home. Where there is none, nothing of the home can be shown but models.</summary>
public sealed class HomeRoomFactorySet : Singleton<HomeRoomFactorySet>
{
    [field: Authored] public HomeFloorFactory HomeFloorFactory { get; private set; } = null!;
    [field: Authored] public HomeWallFactory HomeWallFactory { get; private set; } = null!;
    [field: Authored] public InteriorObjectFactory InteriorObjectFactory { get; private set; } = null!;
}
