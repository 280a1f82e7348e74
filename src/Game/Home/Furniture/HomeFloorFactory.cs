namespace Tidemark.Game;

/// <summary>Hands out samples of floors: each is the template with another model.</summary>
public sealed class HomeFloorFactory : TypedFactory<HomeFloorFactory, HomeFloor, string>
{
    [Authored] private HomeFloor _floor = null!;

    protected override HomeFloor? MakeTemplate(string type) => CopyWithModel(_floor, type);
}
