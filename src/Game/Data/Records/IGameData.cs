namespace Tidemark.Game;

/// <summary>A record that the <see cref="GameDataManager"/> keeps.</summary>
public interface IGameData
{
    void OnAfterLoad();
    void OnBeforeSave();

    /// <summary>Called before the game ends: the last chance to change the record.</summary>
    void OnApplicationClose();
}
