namespace Tidemark.Game;

/// <summary>A record that is told when it has been read.</summary>
public interface IAfterLoadedHandler
{
    void OnAfterLoad();
}
