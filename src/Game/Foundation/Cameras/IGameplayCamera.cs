namespace Tidemark.Game;

/// <summary>Shows the level to the player.</summary>
public interface IGameplayCamera
{
    Camera Camera { get; }
}
