namespace Tidemark.Game;

/// <summary>The looks of a health bar.</summary>
public enum HealthBarType
{
    Player = 0,
    Enemy = 1,
    Fish = 2,
    Tentacle = 3,
    AnimalRed = 4,
    Cthulhu = 5,
    StoneGolem = 6,
    Kraken = 7,
    AnimalBlue = 8,             // shows how far an animal's wool or egg has grown
}
