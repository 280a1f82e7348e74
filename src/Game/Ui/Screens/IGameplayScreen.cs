namespace Tidemark.Game;

/// <summary>A screen over the running level, which closes when the hero goes away or falls.</summary>
public interface IGameplayScreen
{
    void Close();
}
