namespace Tidemark.Game;

/// <summary>A record that the <see cref="GameDataManager"/> keeps.</summary>
public interface IGameData
{
    void OnAfterLoad();
    void OnBeforeSave();

    /// <summary>Called when the game ends without a pause right before. After a pause the record is already written.</summary>
    void OnApplicationClose();
}
