namespace Tidemark.Game;

/// <summary>A piece for the home: where it can stand, and where the editor lists it.</summary>
public sealed class HomePartContentDescriptor : BaseHomePartDescriptor
{
    private const string WallTag = "Wall";

    [field: Authored] public InteriorObjectType ObjectType { get; private set; }
    [field: Authored] public HomeScreenType ScreenType { get; private set; }
    [field: Authored] public string Tag { get; set; } = "";

    public static HomePartContentDescriptor Create(string id) => new() { Id = id };

    public void AssignWallType()
    {
        if (Tag == WallTag || ScreenType == HomeScreenType.Wall)
            ObjectType = InteriorObjectType.Wall;
    }
}
