namespace Tidemark.Game;

/// <summary>A screen that closes when the player leaves the place that opened it.</summary>
public interface IGameplayScreen
{
    void Close();
}
