namespace Tidemark.Game;

/// <summary>The factories for floors, walls and furniture. Only the home has them; elsewhere a piece can be shown only as a plain model.</summary>
public sealed class HomeRoomFactorySet : Singleton<HomeRoomFactorySet>
{
    [field: Authored] public HomeFloorFactory HomeFloorFactory { get; private set; } = null!;
    [field: Authored] public HomeWallFactory HomeWallFactory { get; private set; } = null!;
    [field: Authored] public InteriorObjectFactory InteriorObjectFactory { get; private set; } = null!;
}
