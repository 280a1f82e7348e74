namespace Tidemark.Game;

/// <summary>A record that the <see cref="GameDataManager"/> keeps.</summary>
public interface IGameData
{
    void OnAfterLoad();
    void OnBeforeSave();

    /// <summary>Called when the game ends, unless it was paused right before.</summary>
    void OnApplicationClose();
}
