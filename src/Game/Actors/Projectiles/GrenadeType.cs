namespace Tidemark.Game;

/// <summary>The grenades.</summary>
public enum GrenadeType
{
    Plant = 0,
}
