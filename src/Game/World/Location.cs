namespace Tidemark.Game;

/// <summary>The root of a loaded level.</summary>
public sealed class Location : Singleton<Location>
{
    /// <summary>The hero, once he has arrived.</summary>
    public PlayerCharacter? PlayerCharacter => World.Find<PlayerCharacter>();
}
