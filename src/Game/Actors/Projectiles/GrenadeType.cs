namespace Tidemark.Game;

public enum GrenadeType
{
    Plant = 0,
}
