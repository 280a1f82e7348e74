namespace Tidemark.Game;

/// <summary>A record that the <see cref="GameDataManager"/> keeps.</summary>
public interface IGameData
{
    void OnAfterLoad();
    void OnBeforeSave();

    /// <summary>Do not rely on this: when the player closes the window, only <see cref="OnBeforeSave"/> is called.</summary>
    void OnApplicationClose();
}
