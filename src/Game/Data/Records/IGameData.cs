namespace Tidemark.Game;

/// <summary>A record that the <see cref="GameDataManager"/> keeps.</summary>
public interface IGameData
{
    void OnAfterLoad();
    void OnBeforeSave();

    /// <summary>The last moment to change it.</summary>
    void OnApplicationClose();
}
