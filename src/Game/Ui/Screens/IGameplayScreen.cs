namespace Tidemark.Game;

/// <summary>A screen over the running level. It closes when the hero leaves the place that opened it, and when he falls.</summary>
public interface IGameplayScreen
{
    void Close();
}
