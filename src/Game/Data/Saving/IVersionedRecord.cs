namespace Tidemark.Game;

/// <summary>A record that knows whether a newer version of the game has written it.</summary>
public interface IVersionedRecord
{
    bool IsOfNewerGame { get; }
}
