namespace Tidemark.Game;

/// <summary>A record that wants to hear when it has been read.</summary>
public interface IAfterLoadedHandler
{
    void OnAfterLoad();
}
