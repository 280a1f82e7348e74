namespace Tidemark.Game;

/// <summary>The root of a loaded level.</summary>
public sealed class Location : Singleton<Location>
{
    /// <summary>Goods of this level have no outlines.</summary>
    public static bool RemoveObjectStrokes { get => World.Current.State<Looks>().HasNoStrokes; set => World.Current.State<Looks>().HasNoStrokes = value; }

    /// <summary>The hero, once he has arrived.</summary>
    public PlayerCharacter? PlayerCharacter => World.Find<PlayerCharacter>();

    public List<Zone> Zones => World.FindAll<Zone>();

    private sealed class Looks
    {
        public bool HasNoStrokes { get; set; }
    }
}
