namespace Tidemark.Game;

/// <summary>Hands out samples of walls: each is the template with another model.</summary>
public sealed class HomeWallFactory : TypedFactory<HomeWallFactory, HomeWall, string>
{
    [Authored] private HomeWall _wall = null!;

    protected override HomeWall? MakeTemplate(string type) => CopyWithModel(_wall, type);
}
